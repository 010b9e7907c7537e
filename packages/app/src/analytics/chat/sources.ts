/** `source` of the messages that analytics treat in a way of their own; it names the question in its conversation. */
export const Sources = { VIRTUAL_DOC: 'virtual_doctor' } as const;
