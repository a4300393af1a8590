import type { AssessmentRecord } from '../../api/crew'
import { type FieldRow, fieldRow } from '../common/rows/fields'

// Rows that several crew documents have in common.

/** For records whose status the server only sends as text. */
export const statusRow = (record?: { status?: string | null } | null): FieldRow =>
  fieldRow('crewManage.common.status', record?.status)

export const crewName = (person: { seafarerName?: string | null }): FieldRow =>
  fieldRow('crew.crewLibrary.nameOfCrew', person.seafarerName)

/** The first rows of a regular or annual assessment. */
export const assessmentRows = (assessment: AssessmentRecord): FieldRow[] => [
  statusRow(assessment),
  fieldRow('crew.evalManagement.table.regularTitle', assessment.assessmentName),
]
