/*
 * Fills the login screen's reading dialogs: notice, privacy policy, log lines and the message
 * about a failed request. The first two share showText and the close button of their base class,
 * while the others fill their own widgets.
 */
#include "package/login/view/LoginReadingViews.h"

#include "core/mvc/ViewKit.h"
#include "package/global/GameData.h"
#include "package/sdk/SdkInfo.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kPolicy{930020}, kFirstCompany{930021}, kSecondCompany{930022};
constexpr int kChannelsOfFirstCompany[] = {17, 19, 24, 25, 65};

}  // namespace

void LoginReadingView::bindAllEvents() {
    onClick("btn_ok", &LoginReadingView::close);
}

void LoginReadingView::showText(const std::string& text) {
    // The whole text is a single row of a list, so a long text can scroll. The reset starts a new
    // text at its top.
    find<ListBox>("lv1")->setRows(
        1, [text](Widget& row, int) { refOf(row).as<RichLabel>()->setText(text); }, ScrollPosition::Reset);
}

void BulletinView::active(const BulletinArgs& notice) {
    find<RichLabel>("rlab_contentTitle")->setText(notice.title);
    showText(notice.content);
}

void YinsiView::active() {
    // The policy is one text with a gap for the company's name, which depends on the channel.
    const bool isFirst = contains(kChannelsOfFirstCompany, SdkInfo::get().getSdkInfo().channel);
    showText(lang(kPolicy, lang(isFirst ? kFirstCompany : kSecondCompany)));
}

void RuntimeLogView::active() {
    const auto& log = GameData::get().runtimeLogs;
    // The reversed copy puts the newest line first and leaves the log itself as it is.
    find<ListBox>("lv_list")->setItems(
        std::vector(log.rbegin(), log.rend()),
        [](Widget& row, const std::string& line) { refOf(row).as<Label>()->setText(line); }, ScrollPosition::Reset);
}

void TipsWebUtilView::active(const TipsWebUtilArgs& args) {
    find<Label>("lab_msg")->setText(args.msg);
    // The callback is copied into the handler, because args is only a reference and the click
    // comes after this call has ended.
    onClick("btn_ok", [this, onOk = args.okCallBack] {
        close();
        onOk();
    });
}
