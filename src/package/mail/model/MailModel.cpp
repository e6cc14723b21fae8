#include "package/mail/model/MailModel.h"

#include "package/mail/MailEvents.h"
#include "package/mail/MailScreens.h"
#include "package/mail/model/vo/MailVo.h"
#include "package/viewmaster/ViewMasterEvents.h"

namespace {

enum class MailGroup { Unread, HasItems, Done };

MailGroup groupOf(const MailVo& mail) {
    if (mail.getState() == MailState::Unread) return MailGroup::Unread;
    return mail.canExtract() ? MailGroup::HasItems : MailGroup::Done;
}

std::vector<MailId> idsOf(const std::vector<Ref<MailVo>>& mails) {
    return mapped(mails, &MailVo::getId);
}

}  // namespace

void MailModel::parseMailList(MailType type, const std::vector<ServerMail>& mails) {
    _mailDic[type] = mapped(mails, [](const ServerMail& data) { return make<MailVo>(data); });
    sortMailList(type);
    updateUnreadMailNum();
}

void MailModel::parseMailUpdate(const SC_MAIL_UPDATE& change) {
    std::vector<Ref<MailVo>>* const mails = findValue(_mailDic, change.type);
    if (!mails) return;
    for (const ServerMail& data : change.mails) {
        if (const auto mail = getMailVo(change.type, data.id))
            mail->parseServerData(data);
        else
            mails->push_back(make<MailVo>(data));
    }
    std::erase_if(*mails, [&](const Ref<MailVo>& mail) { return contains(change.removed, mail->getId()); });
    sortMailList(change.type);
    updateUnreadMailNum();
    fireGlobalEvent(Event::MAIL_UPDATE);
}

void MailModel::parseMailStateUpdate(MailType type, const std::vector<ServerMailState>& states) {
    for (const ServerMailState& entry : states) {
        const auto mail = getMailVo(type, entry.id);
        if (!mail) continue;
        mail->setState(entry.state);
        fireGlobalEvent(Event::MAIL_STATE_UPDATE, mail);
    }
    sortMailList(type);
    updateUnreadMailNum();
}

void MailModel::sortMailList(MailType type) {
    if (std::vector<Ref<MailVo>>* const mails = findValue(_mailDic, type))
        sortBy(*mails, [](const Ref<MailVo>& mail) { return std::pair(groupOf(*mail), -mail->getSendTime()); });
}

void MailModel::updateUnreadMailNum() {
    if (!_mailDic.contains(MailType::Mail)) return;
    _unreadMailNum = static_cast<int>(std::ranges::count(getMailList(MailType::Mail), MailState::Unread,
                                                         [](const auto& mail) { return mail->getState(); }));
    fireGlobalEvent(Event::MAIL_UNREAD_NUM_UPDATE);
    fireGlobalEvent(Event::UpdateDialogTabViewRed, {.tabIndex = UI::MailListView});
}

const std::vector<Ref<MailVo>>& MailModel::getMailList(MailType type) const {
    static const std::vector<Ref<MailVo>> kNone;
    const auto* const mails = findValue(_mailDic, type);
    return mails ? *mails : kNone;
}

Ref<MailVo> MailModel::getMailVo(MailType type, const MailId& id) const {
    const auto* const mail = findBy(getMailList(type), &MailVo::getId, id);
    return mail ? *mail : nullptr;
}

std::vector<MailId> MailModel::getCanDeleteMailIdList() const {
    return idsOf(filtered(getMailList(MailType::Mail), &MailVo::isDone));
}

std::vector<MailId> MailModel::getCanExtractMailIdList() const {
    return idsOf(filtered(getMailList(MailType::Mail), &MailVo::canExtract));
}
