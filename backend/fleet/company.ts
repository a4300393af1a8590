import { byId } from '../answers.ts'
import { bilingual } from '../words.ts'
import { allRights, onlyFunctions, type Right, withoutFunctions } from './rights.ts'

/** "V": ship, "B": office. */
type Side = 'V' | 'B'

export interface Ship {
  vesselId: string
  vesselName: string
  vesselNameEn: string
  vesselStatus: string
  mmsiCode: string
}

export interface Dept {
  deptId: string
  deptName: string
  deptNameEn: string
  vesselBankFlag: Side
}

export interface Role {
  roleId: string
  roleName: string
  roleNameEn: string
  deptId: string
  /** "1": captain, other numbers: heads of the ship's departments, empty: all others. */
  dutyId: string
  vesselBankFlag: Side
}

/** An employee, who can log in with username or mobile number. */
export interface Account {
  username: string
  password: string
  disabled: boolean
  userId: string
  staffId: string
  staffName: string
  staffNameEn: string
  /** Role and name, as in documents. */
  signature: string
  staffMobilePhone: string
  role: Role
  dept: Dept
  /** Only for ship accounts. */
  ship?: Ship
  /** The own ship of a ship account, all ships for a shore account. */
  vessels: Ship[]
  rights: Right[]
}

export const newCompany = () => ({
  compId: 'langang',
  compName: bilingual('澜港船舶管理有限公司', 'Langang Ship Management'),
  compNameEn: 'Langang Ship Management',
  organizationMonetaryValue: bilingual('人民币', 'CNY'),
})

export const newShips = (): Ship[] =>
  [
    ['lancang7', '澜沧 7', 'Lancang 7'],
    ['beichen23', '北辰 23', 'Beichen 23'],
    ['zeyuan16', '泽远 16', 'Zeyuan 16'],
    ['zeyuan18', '泽远 18', 'Zeyuan 18'],
    ['nanyu5', '南屿 5', 'Nanyu 5'],
    ['hailan12', '海岚 12', 'Hailan 12'],
  ].map(([vesselId, vesselName, vesselNameEn], index) => ({
    vesselId,
    vesselName: bilingual(vesselName, vesselNameEn),
    vesselNameEn,
    vesselStatus: 'UNDER_CONTROL',
    mmsiCode: `41300000${index + 1}`,
  }))

export const newDepts = () =>
  (
    [
      ['deck', '甲板部', 'Deck Department', 'V'],
      ['engine', '轮机部', 'Engine Department', 'V'],
      ['technical', '技术部', 'Technical Department', 'B'],
      ['purchasing', '采购部', 'Purchasing Department', 'B'],
      ['crewing', '船员部', 'Crewing Department', 'B'],
      ['shipping', '航运部', 'Shipping Department', 'B'],
    ] as const
  ).map(
    ([deptId, deptName, deptNameEn, vesselBankFlag]): Dept => ({
      deptId,
      deptName: bilingual(deptName, deptNameEn),
      deptNameEn,
      vesselBankFlag,
    }),
  )

export const newRoles = (depts: Dept[]): Role[] =>
  [
    ['captain', '船长', 'Captain', 'deck', '1'],
    ['chiefOfficer', '大副', 'Chief Officer', 'deck', '2'],
    ['secondOfficer', '二副', 'Second Officer', 'deck', ''],
    ['bosun', '水手长', 'Bosun', 'deck', ''],
    ['chiefEngineer', '轮机长', 'Chief Engineer', 'engine', '3'],
    ['secondEngineer', '大管轮', 'Second Engineer', 'engine', ''],
    ['electrician', '电机员', 'Electrician', 'engine', ''],
    ['technicalChief', '技术部经理', 'Technical Manager', 'technical', ''],
    ['superintendent', '机务主管', 'Superintendent', 'technical', ''],
    ['buyer', '采购员', 'Buyer', 'purchasing', ''],
    ['crewManager', '船员部经理', 'Crew Manager', 'crewing', ''],
    ['dispatcher', '调度员', 'Dispatcher', 'shipping', ''],
  ].map(([roleId, roleName, roleNameEn, deptId, dutyId]) => {
    const { vesselBankFlag } = byId(depts, deptId, 'deptId')
    return { roleId, roleName: bilingual(roleName, roleNameEn), roleNameEn, deptId, dutyId, vesselBankFlag }
  })

/** Actions with system documents that ship accounts may not do. */
const officeActions = ['IsmFileChangeApprove', 'IsmFileChangeDelete', 'IsmFileChangeSend']

/** All other roles have all rights. */
const restrictedRights: { [roleId: string]: Right[] } = {
  buyer: onlyFunctions('sparepart', 'notice', 'news'),
  captain: withoutFunctions('write', 'make', 'reply', ...officeActions),
  chiefOfficer: withoutFunctions('confirm', 'submit', 'reply', ...officeActions),
  chiefEngineer: withoutFunctions('confirm', 'submit', 'reply', ...officeActions),
}

const password = 'navora2026'

export function newStaff(ships: Ship[], depts: Dept[], roles: Role[]): Account[] {
  const people = [
    ['chenlixin', '陈立新', 'Chen Lixin', 'technicalChief'],
    ['gaomingyuan', '高明远', 'Gao Mingyuan', 'superintendent'],
    ['wanglei', '王磊', 'Wang Lei', 'buyer'],
    ['shenyuqing', '沈雨晴', 'Shen Yuqing', 'crewManager'],
    ['hezhiqiang', '何志强', 'He Zhiqiang', 'dispatcher'],
    ['zhouhaitao', '周海涛', 'Zhou Haitao', 'captain', 'lancang7'],
    ['linguodong', '林国栋', 'Lin Guodong', 'chiefEngineer', 'lancang7'],
    ['zhaoqihang', '赵启航', 'Zhao Qihang', 'chiefOfficer', 'lancang7'],
    ['sunweimin', '孙伟民', 'Sun Weimin', 'secondOfficer', 'lancang7'],
    ['wuxiaofeng', '吴晓峰', 'Wu Xiaofeng', 'secondEngineer', 'lancang7'],
    ['zhengshuo', '郑硕', 'Zheng Shuo', 'electrician', 'lancang7'],
    ['mayongqiang', '马永强', 'Ma Yongqiang', 'bosun', 'lancang7'],
    ['zhuwenbo', '朱文博', 'Zhu Wenbo', 'captain', 'beichen23'],
    ['hujianping', '胡建平', 'Hu Jianping', 'chiefEngineer', 'beichen23'],
    ['guozhenhua', '郭振华', 'Guo Zhenhua', 'captain', 'zeyuan16'],
    ['luozhiyuan', '罗志远', 'Luo Zhiyuan', 'chiefEngineer', 'zeyuan16'],
    ['liangzihao', '梁子豪', 'Liang Zihao', 'captain', 'zeyuan18'],
    ['songliqun', '宋立群', 'Song Liqun', 'chiefEngineer', 'zeyuan18'],
    ['tangshaohua', '唐少华', 'Tang Shaohua', 'captain', 'nanyu5'],
    ['handong', '韩冬', 'Han Dong', 'chiefEngineer', 'nanyu5'],
    ['fenghaibo', '冯海波', 'Feng Haibo', 'captain', 'hailan12'],
    ['dongxiaolei', '董晓磊', 'Dong Xiaolei', 'chiefEngineer', 'hailan12'],
  ]
  return people.map(([username, staffName, staffNameEn, roleId, vesselId], index) => {
    const role = byId(roles, roleId, 'roleId')
    const ship = ships.find((ship) => ship.vesselId === vesselId)
    return {
      username,
      password,
      disabled: username === 'hezhiqiang',
      userId: `user-${username}`,
      staffId: `staff-${username}`,
      staffName: bilingual(staffName, staffNameEn),
      staffNameEn,
      signature: `${role.roleName} ${bilingual(staffName, staffNameEn)}`,
      staffMobilePhone: `138000000${String(index + 1).padStart(2, '0')}`,
      role,
      dept: byId(depts, role.deptId, 'deptId'),
      ship,
      vessels: ship ? [ship] : ships,
      rights: restrictedRights[roleId] ?? allRights,
    }
  })
}
