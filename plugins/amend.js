/** Changes a generated source file, and ends the build if the place is no longer there. */
exports.amend = (place, text) => project => {
  const { contents, path } = project.modResults;
  const amended = contents.replace(place, () => text);
  if (amended === contents) throw new Error(`${path} no longer holds ${place}`);
  project.modResults.contents = amended;
  return project;
};
