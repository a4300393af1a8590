import type { Block } from './userAgreement'

export const userAgreementEn: Block[] = [
  {
    kind: 'text',
    text: 'Welcome to Navora on your phone. Please read this agreement carefully before you log in, above all the terms that restrict use and assign responsibility. By ticking “I have read and accept” and logging in you confirm that you have understood and accept the whole agreement; if you do not agree, please do not log in or use the app.',
  },

  { kind: 'heading', text: '1. The parties' },
  {
    kind: 'text',
    text: 'This agreement is made between you and the technical developer. “You” means the natural person who logs in with an account assigned by their organisation, ashore or on board; “your organisation” means the shipping company, fishery company or other organisation that opened the account for you; the “technical developer” means the party that develops this app and gives technical support. This agreement does not change the employment, service or other relationship between you and your organisation.',
  },

  { kind: 'heading', text: '2. The service' },
  {
    kind: 'text',
    text: 'The service is the mobile ship-management office that the technical developer provides through Navora on your phone (“the app”). Within your rights you can view and approve documents, look up and enter records of maintenance, spare parts and materials, purchasing, ship repair, ship certificates, crew and system documents, upload and read attachments, and receive tasks and notices.',
  },
  {
    kind: 'text',
    text: 'Which functions you can use, and which vessels and records you can see, depends on the rights that your organisation has set for your account. The business records in the app come from your organisation and its users, and approvals are decided by the responsible people of your organisation; the technical developer takes no part in its business and management decisions.',
  },
  { kind: 'subheading', text: 'Scope of the licence:' },
  {
    kind: 'item',
    text: '(1) The technical developer grants you a personal, non-exclusive right of use that cannot be transferred or sub-licensed. You may install the app on your own mobile devices or on those issued by your organisation, and log in there, to do the work of your organisation.',
  },
  {
    kind: 'item',
    text: '(2) Rights that this agreement does not expressly grant you remain with the technical developer. The licence ends when your organisation stops using the service, or disables or withdraws your account.',
  },

  { kind: 'heading', text: '3. Logging in' },
  {
    kind: 'text',
    text: 'You cannot register with the app yourself: accounts are opened and assigned by your organisation. You log in with your account or your registered phone number, and a password. The account is for you alone; it must not be lent, rented out or shared. If you choose “Remember Password”, the password is kept only in the protected storage of the phone’s system; please do not use this on shared devices. If you find that your password has leaked or that somebody else uses your account, change the password at once and tell your organisation’s administrator.',
  },

  { kind: 'heading', text: '4. Using the app' },
  {
    kind: 'text',
    text: 'Use the app in line with your duties and the rules of your organisation, enter records truthfully, and check them before you submit or approve. Documents, comments and attachments that you submit with your account are kept together with your name and the time, so that your organisation can consult and trace them. The app needs a network connection; at sea or where the signal is poor, go by the result that the page shows, and check again once the connection is back if you could not confirm that a submission succeeded.',
  },

  { kind: 'heading', text: '5. Updates' },
  {
    kind: 'text',
    text: 'To improve functions, mend faults or keep the app secure, the technical developer releases new versions from time to time. Please get them from an app store or through the channel named by your organisation, and do not install packages of unknown origin.',
  },
  {
    kind: 'text',
    text: 'After a new version has been released, some functions of older ones may stop working, so please update in good time. Where an update needs further system permissions, or changes the purpose or manner in which personal information is handled, this will be explained to you separately and your consent obtained as the law requires.',
  },

  { kind: 'heading', text: '6. Protection of your personal information' },
  {
    kind: 'text',
    text: 'The technical developer follows the principles of lawfulness, legitimacy, necessity and good faith, and handles your personal information only to open your account, verify your identity, carry out your work and deliver notices. The Privacy policy of the app sets out what information is handled, what it is used for, and the rights that you have.',
  },
  {
    kind: 'text',
    text: 'The app uses the camera and photo permissions only when you take or choose an attachment, and the notification permission only to bring you tasks and messages. You can refuse these permissions, or turn them off at any time in the phone’s system settings; this affects only the function concerned, not logging in or other work.',
  },
  {
    kind: 'text',
    text: 'The app shows no advertisements, does not track the position of your phone and does not sell your personal information. The business records and files that you submit are kept on the servers used by your organisation, which manages them under its own rules.',
  },
  {
    kind: 'text',
    text: 'Through your organisation’s administrator you can consult, correct or delete your personal information, or ask for your account to be closed. Records of vessels, crew and finance that the law requires to be kept stay stored for the prescribed period.',
  },
  { kind: 'empty', text: '\u00a0' },

  { kind: 'heading', text: '7. Authorisations and rules of conduct' },
  { kind: 'subheading', text: 'Authorisations' },
  {
    kind: 'item',
    text: '(1) You authorise the technical developer, as far as the service requires it, to transmit, store and show the texts, pictures and files that you submit, so that people of your organisation with the necessary rights can consult, download and use them.',
  },
  {
    kind: 'item',
    text: '(2) You authorise the app to read a photo or file when you take or choose it yourself, and to upload it as an attachment. Photos and files that you have not chosen are not uploaded.',
  },
  {
    kind: 'item',
    text: '(3) You agree to receive tasks, results of approvals and system notices that concern your work. If you turn off notifications on the phone, you can still read these messages in the app.',
  },
  {
    kind: 'item',
    text: '(4) To trace faults and keep the service secure, you agree that the technical developer may view the necessary operation records with the permission of your organisation. The technical developer must keep what it learns confidential and must not use it for other purposes.',
  },
  { kind: 'text', lead: 'Prohibited conduct', text: 'When you use the app, you must not:' },
  {
    kind: 'item',
    text: '(1) log in with another person’s identity or account, or let others enter or approve documents with yours;',
  },
  {
    kind: 'item',
    text: '(2) forge or alter ship certificates, inspection records, cost documents, signatures or other business records;',
  },
  {
    kind: 'item',
    text: '(3) view beyond your rights, or collect in bulk, business records of your organisation or other people’s personal information, or disclose them to people who are not concerned;',
  },
  {
    kind: 'item',
    text: '(4) upload files with viruses, trojans or other malicious programs, or content that breaks the law or infringes the lawful rights of others;',
  },
  {
    kind: 'item',
    text: '(5) crack or decompile the app, or disturb the normal running of servers and networks, except where the law allows it;',
  },
  {
    kind: 'item',
    text: '(6) use the app for business that has nothing to do with your work, or for other activities that break the law or offend public order and good morals.',
  },
  {
    kind: 'text',
    lead: 'Responsibility for your actions',
    text: 'You are responsible for what is done with your account and for the truth and lawfulness of what you submit, unless somebody else uses the account through no fault of yours. If you break this agreement and cause loss to your organisation, the technical developer or a third party, you bear the corresponding responsibility under the law; in serious cases the technical developer may suspend your account as the law allows or as your organisation requests.',
  },

  { kind: 'heading', text: '8. Intellectual property' },
  {
    kind: 'text',
    text: 'The intellectual property in the program code, interface design, icons, texts and technical documents of the app belongs to the technical developer or the respective owners and is protected by law. Without the written permission of the owner you must not copy, change or distribute them, or make derivative works from them.',
  },
  {
    kind: 'text',
    text: 'Uploading business records, pictures and files to the app does not change who owns them. The technical developer handles this content only as far as the service requires it.',
  },

  { kind: 'heading', text: '9. Security of your device' },
  {
    kind: 'text',
    text: 'You or your organisation look after the phone or other device on which you log in. Please set a screen lock and install the security updates of the system in good time.',
  },
  {
    kind: 'text',
    text: 'Attachments and files that have been downloaded to the device are no longer under the access control of the app; please store, forward and delete them as the confidentiality rules of your organisation require.',
  },
  {
    kind: 'text',
    text: 'Before you hand the device to somebody else, send it for repair or discard it, log out and delete the work files that you have downloaded. If the device is lost or stolen, ask your organisation’s administrator at once to disable the account or reset the password.',
  },
  {
    kind: 'text',
    text: 'Where an account is misused, information leaks or data are lost for one of the following reasons, and the technical developer is not at fault, it is not liable:',
  },
  {
    kind: 'item',
    text: '(1) you told somebody your password or a verification code, or let somebody use a device on which you were logged in;',
  },
  {
    kind: 'item',
    text: '(2) you used “Remember Password” on a shared device, or did not log out after use;',
  },
  {
    kind: 'item',
    text: '(3) the security restrictions of the device’s system had been removed, or the device was infected with a malicious program;',
  },
  {
    kind: 'item',
    text: '(4) you downloaded and installed a tampered app from a channel that was not named for it;',
  },
  {
    kind: 'item',
    text: '(5) after the device was lost or stolen, you did not ask your organisation in time to disable the account.',
  },

  { kind: 'heading', text: '10. Force majeure and reasonable exemption' },
  {
    kind: 'text',
    text: 'Where objective circumstances that cannot be foreseen, avoided or overcome, such as natural disasters, war, acts of government or widespread failures of communication or power, interrupt or delay the service or damage data, the technical developer is exempt from liability in part or in whole according to their effect, but must give notice in good time and take reasonable measures to remedy the damage. Ship positions, expiry reminders and statistics shown in the app are for reference in management; they do not replace the watch on board, statutory surveys or the professional judgement of the master. This section does not exempt the technical developer from liability that it bears under the law for personal injury, or for loss of property caused intentionally or by gross negligence.',
  },

  { kind: 'heading', text: '11. Other terms' },
  {
    kind: 'text',
    text: 'The technical developer may amend this agreement when laws or functions change. Amendments that concern your important rights will be announced to you through the app or your organisation before they take effect; if you do not agree with them, you can stop using the app and ask your organisation to close your account.',
  },
  {
    kind: 'text',
    text: 'The conclusion, validity, performance and interpretation of this agreement, and the settlement of disputes, are governed by the law of the People’s Republic of China.',
  },
  {
    kind: 'text',
    text: 'The parties first try to settle disputes about this agreement by negotiation; if that fails, either may bring an action before the people’s court that has jurisdiction.',
  },
  {
    kind: 'text',
    text: 'If you have questions, suggestions or complaints about this agreement or the app, you can turn to your organisation’s administrator, who will deal with them or pass them on to the technical developer.',
  },
  {
    kind: 'closing',
    text: '\u00a0If parts of this agreement are found to be invalid or unenforceable, the remaining parts stay valid and binding on both parties.',
  },
]
