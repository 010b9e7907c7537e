/** What the care plan's information screen tells about; picks its header. */
export const InfoItemType = { MEDICATION: 'medication', LABS: 'labs', TASK: 'task' } as const;

export type InfoItemType = (typeof InfoItemType)[keyof typeof InfoItemType];
