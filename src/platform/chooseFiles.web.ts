type Choice = { accept: string; multiple?: boolean };

/** The browser's file dialog, which opens on a user's action only. Gives nothing when he leaves it. */
export const chooseFiles = ({ accept, multiple = false }: Choice): Promise<File[]> =>
  new Promise(resolve => {
    if (navigator.userActivation?.isActive === false) return resolve([]);
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      hidden: true,
      accept,
      multiple,
    });
    const settle = () => {
      resolve([...(input.files ?? [])]);
      input.remove();
    };
    input.addEventListener('change', settle);
    input.addEventListener('cancel', settle);
    // Some browsers forget an input that is not part of the page.
    document.body.append(input);
    input.click();
  });
