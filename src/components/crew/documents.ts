import { defineComponent, h } from 'vue'
import CrewDocument from './CrewDocument.vue'
import { type DocumentKind, documentKinds } from './documentKinds'

const documentOf = <Data extends object>(kind: DocumentKind<Data>) =>
  defineComponent({
    needs: ['id'],
    keptFor: kind.opens,
    props: { id: { type: String, required: true } },
    render() {
      return h(CrewDocument<Data>, { kind, id: this.id })
    },
  })

export const RewardsDetail = documentOf(documentKinds.RewardsDetail)
export const DisembarkDetail = documentOf(documentKinds.DisembarkDetail)
export const ExaminationDetail = documentOf(documentKinds.ExaminationDetail)
export const ScheduleDetail = documentOf(documentKinds.ScheduleDetail)
export const RegularAssessmentDetail = documentOf(documentKinds.RegularAssessmentDetail)
export const SailingDetail = documentOf(documentKinds.SailingDetail)
export const TrainingDetail = documentOf(documentKinds.TrainingDetail)
