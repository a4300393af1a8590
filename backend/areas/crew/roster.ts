import { byId } from '../../answers.ts'
import { addDays, dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual, inLanguage } from '../../words.ts'

/** Recent applicants. Some have been hired. */
export const candidates = [
  ['顾承泽', 'Gu Chengze', bilingual('二副', 'Second Officer'), 'STANDBY'],
  ['欧阳文轩', 'Ouyang Wenxuan', bilingual('大管轮', 'Second Engineer'), 'STANDBY'],
  ['彭家辉', 'Peng Jiahui', bilingual('三副', 'Third Officer'), 'TRAINING'],
  ['阿卜杜拉·买买提江', 'Abdulla Mamatjan', bilingual('水手长', 'Bosun'), 'ONTHEJOB'],
  ['蒋一鸣', 'Jiang Yiming', bilingual('三管轮', 'Fourth Engineer'), 'STANDBY'],
  ['邵振东', 'Shao Zhendong', bilingual('电机员', 'Electrician'), 'ONTHEJOB'],
  ['潘志远', 'Pan Zhiyuan', bilingual('三副', 'Third Officer'), 'ONTHEJOB'],
  ['田永昌', 'Tian Yongchang', bilingual('机工', 'Motorman'), 'STANDBY'],
  ['丁浩然', 'Ding Haoran', bilingual('水手', 'Seaman'), 'ONTHEJOB'],
  ['范国强', 'Fan Guoqiang', bilingual('大厨', 'Cook'), 'ONTHEJOB'],
  ['石磊', 'Shi Lei', bilingual('二管轮', 'Third Engineer'), 'ON_LEAVE'],
  ['崔立峰', 'Cui Lifeng', bilingual('二副', 'Second Officer'), 'ONTHEJOB'],
  ['邹明辉', 'Zou Minghui', bilingual('三副', 'Third Officer'), 'ON_LEAVE'],
]

const portrait = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 92">
<path fill="#3f7fc4" d="M0 0h90v92H0z"/><path fill="#1d2b45" d="M10 92c1-18 13-26 35-26s34 8 35 26z"/>
<path fill="#fff" d="M34 66h22L45 82z"/><ellipse cx="45" cy="43" rx="17" ry="22" fill="#e8b894"/>
<path fill="#fff" d="M22 28c2-15 44-15 46 0l-4 6H26z"/><path fill="#1d2b45" d="M26 32h38l-3 5H29z"/></svg>`

/** Ratings, and two people who have left the company. */
const others = [
  ['陈海生', 'Chen Haisheng', 'chiefOfficer', 'zeyuan18'],
  ['许文涛', 'Xu Wentao', 'bosun', 'beichen23'],
  ['方建国', 'Fang Jianguo', 'electrician', 'zeyuan16'],
  ['尼古拉斯·费尔南德斯-桑托斯', 'Nicholas Fernandez-Santos', 'secondEngineer', 'nanyu5'],
  ['钱伟东', 'Qian Weidong', 'secondOfficer', ''],
  ['沈国梁', 'Shen Guoliang', 'bosun', ''],
]

const towns = [
  [
    bilingual('浙江省', 'Zhejiang '),
    bilingual('舟山市', 'Zhoushan'),
    bilingual('沈家门街道海滨路 18 号 3 幢 502 室', '502, Block 3, 18 Haibin Road, Shenjiamen'),
  ],
  [
    bilingual('山东省', 'Shandong '),
    bilingual('青岛市', 'Qingdao'),
    bilingual('市南区香港中路 66 号', '66 Hong Kong Middle Road, Shinan'),
  ],
  [
    bilingual('福建省', 'Fujian '),
    bilingual('厦门市', 'Xiamen'),
    bilingual('思明区鹭江道 2 号', '2 Lujiang Road, Siming'),
  ],
]

/** Creates the records of all seafarers: applicants, crew and former crew. */
export function newRoster({ files, ships, roles, depts, staff }: Fleet) {
  const people = [
    ...candidates.map(([name, english, duty, statusKey], index) => ({
      name: bilingual(name, english),
      english,
      duty,
      statusKey,
      ship: statusKey === 'ONTHEJOB' ? ships[index % ships.length] : undefined,
    })),
    ...staff
      .filter((account) => account.ship)
      .map((account) => ({
        name: account.staffName,
        english: account.staffNameEn,
        duty: account.role.roleName,
        statusKey: 'ONTHEJOB',
        ship: account.ship,
      })),
    ...others.map(([name, english, roleId, vesselId]) => ({
      name: bilingual(name, english),
      english,
      duty: byId(roles, roleId, 'roleId').roleName,
      statusKey: vesselId ? 'ONTHEJOB' : 'RESIGNED',
      ship: ships.find((ship) => ship.vesselId === vesselId),
    })),
  ]
  return people.map(({ name, english, duty, statusKey, ship }, index) => {
    const role = roles.find((role) => role.roleName === duty)
    const [province, city, street] = towns[index % towns.length]
    const year = 1966 + ((index * 7) % 34)
    const birthday = addDays(`${year}-01-01`, (index * 47) % 365)
    // Some records are nearly empty.
    const isBrief = index % 5 === 2
    const facts = {
      applyDutyName: duty,
      seafarerNo: `CY${String(1001 + index)}`,
      crtLevelName: bilingual('无限航区', 'Unlimited waters'),
      sendVesselName: ship ? '' : ships[index % ships.length].vesselName,
      planBoardDate: ship ? '' : dateInDays(12 + index),
      servingTime: bilingual(`${2 + (index % 9)} 年`, `${2 + (index % 9)} years`),
      nationalityValue: bilingual('中国', 'China'),
      seafarerIdNo: `330902${birthday.replaceAll('-', '')}${1010 + index}`,
      seafarerAge: Math.floor((Date.now() - Date.parse(birthday)) / (365.25 * 86_400_000)),
      seafarerSexValue: bilingual('男', 'Male'),
      placeOfOriginProvValue: province,
      placeOfOriginCityValue: city,
      brithplaceProvValue: province,
      brithplaceCityValue: '',
      politicalValue: bilingual('群众', 'None'),
      nation: bilingual('汉族', 'Han'),
      marriageStatusValue: bilingual('已婚', 'Married'),
      birthsNumber: index % 3,
      healthy: bilingual('良好', 'Good'),
      bloodValue: ['A', 'B', 'O', 'AB'][index % 4],
      repatriateCity: city,
      height: 168 + (index % 16),
      weight: 62 + (index % 20),
      suitSize: ['L', 'XL'][index % 2],
      waistline: 0,
      shoeSize: 41 + (index % 4),
      employmentName: bilingual('劳动合同', 'Employment contract'),
      seafarerTypeValue: bilingual('自有船员', 'Own crew'),
      ownedOutCompName: index % 4 ? '' : bilingual('海润船员服务有限公司', 'Hairun Crew Services'),
      maritimeExperienceValue: bilingual('散货船', 'Bulk carriers'),
      enterCompanyDate: `${2012 + (index % 12)}-03-01`,
      beginWorkDate: `${year + 21}-07-15`,
      fillDate: dateInDays(-400 + index),
      fillPlace: bilingual('舟山', 'Zhoushan'),
      otherTel: '',
      email: `${english.toLowerCase().replace(/[^a-z]+/g, '.')}@langang.example`,
      qqWechat: `wx_${1000 + index}`,
      postCode: '316000',
      currentAddress: bilingual('同家庭地址', 'Same as home address'),
      homeAddressEn: inLanguage('en', `${street}, ${city}`),
      school: bilingual('浙江海事职业学院', 'Zhejiang Maritime College'),
      schoolNatureValue: bilingual('公办', 'Public'),
      educationValue: bilingual('大专', 'College'),
      educationCertNo: `DZ${year + 21}0${100 + index}`,
      enrollmentDate: `${year + 18}-09-01`,
      graduationDate: `${year + 21}-06-30`,
      major: bilingual('航海技术', 'Nautical science'),
      englishLevel: bilingual('海事英语中级', 'Maritime English, intermediate'),
    }
    return {
      ...(!isBrief && facts),
      seafarerId: `seafarer-${index}`,
      seafarerName: name,
      seafarerNameEn: english,
      statusKey,
      crtDutyId: role?.roleId ?? '',
      crtDutyName: duty,
      deptId: role?.deptId ?? 'deck',
      deptName: byId(depts, role?.deptId ?? 'deck', 'deptId').deptName,
      seafarerTypeKey: index % 4 ? 'own' : 'agency',
      vesselId: ship?.vesselId ?? '',
      vesselName: ship?.vesselName ?? '',
      birthday,
      mobilePhone: `139000068${String(10 + index)}`,
      homeAddress: isBrief ? '' : bilingual(`${province}${city}${street}`, `${street}, ${city}`),
      remark:
        index % 6
          ? ''
          : bilingual(
              '希望与原船长同船，春节前后需要安排公休。',
              'Would like to sail with his former captain, and to be on leave around the Spring Festival.',
            ),
      seafarerHeadimgAddress: index % 2 ? '' : files.add('portrait.svg', Buffer.from(portrait)),
    }
  })
}
export type Seafarer = ReturnType<typeof newRoster>[number]
