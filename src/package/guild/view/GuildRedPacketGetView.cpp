/*
 * Shows one red packet, either with the button that grabs a share or with the list of shares
 * already taken. Opening it copies the packet from the model, draws the sender and asks the server
 * for the shares, which arrive later as an event and are drawn then. A tap on the button only
 * sends a request; the update event that follows reads the state again and switches the dialog
 * over. The pictures of a packet are set by a helper that the red packet screen uses as well.
 */
#include "package/guild/view/GuildRedPacketGetView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"
#include "package/guild/view/RedPacketParts.h"
#include "package/props/view/PropHead.h"

namespace {

constexpr TextId kGivenBy{817}, kGrabCount{818}, kTimeLeft{819};

/// The one whose share nobody can beat any more; no one while that is open.
PlayerId findLuckiest(const std::vector<RedPacketGrab>& grabs, Amount value) {
    // Without this, max_element would return the end of the list, which must not be dereferenced.
    if (grabs.empty()) return {};
    const RedPacketGrab& best = *std::ranges::max_element(grabs, {}, &RedPacketGrab::num);
    const Amount left = value - sumOf(grabs, &RedPacketGrab::num);
    // Whoever takes all that is left can at most draw level. Of 100 with shares of 50 and 30, 20
    // are left, so the 50 is final; with shares of 30 and 20, 50 are left and nobody is named yet.
    return left <= best.num ? best.player_id : PlayerId();
}

}  // namespace

void RedPacketParts::showPictures(const Widget& card, const GuildRedPacketCfg& kind) {
    // Both file names follow from red_type, so a type of 2 needs txt_cn_redbag_name_2.png and
    // redbag_icon_2.png.
    card.find("img_title")->setPicture(fmt::format("txt_cn_redbag_name_{}.png", kind.red_type));
    card.find("img_icon")->setPicture(fmt::format("redbag_icon_{}.png", kind.red_type));
}

void GuildRedPacketGetView::bindAllEvents() {
    onClick("btn_rob", [this] {
        if (_packet.state == RedPacketState::CanGrab) GuildController::get().reqGetRedPackage(_packet.id);
    });
}

void GuildRedPacketGetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildRedPackageGetList, &GuildRedPacketGetView::showGrabs);
    addGlobalEventHandler(Event::UpdateRedPackageData, [this] {
        // Comes first because it refreshes _packet, whose state the next line tests.
        showState();
        if (_packet.state == RedPacketState::Grabbed) GuildController::get().reqGuildRedPackageGetList(_packet.id);
    });
}

void GuildRedPacketGetView::active(const RedPacketId& id) {
    // Drops all that is known of a packet shown before; only the id is needed for showState() to
    // look up the rest.
    _packet = {.id = id};
    showState();
    // Empties the list and the count until the answer to the request below arrives.
    find<List>("pgv_grabs")->setItemCount(0);
    find<RichLabel>("rlab_count")->setText("");
    showSender();
    GuildController::get().reqGuildRedPackageGetList(id);
}

void GuildRedPacketGetView::showState() {
    // If the model no longer has the packet, the last copy stays, so the dialog keeps something to
    // draw.
    if (const GuildRedPacketVo* packet = GuildController::get().getModel().getRedPackage(_packet.id)) _packet = *packet;
    const bool canGrab = _packet.state == RedPacketState::CanGrab;
    find("wt_rob")->setVisible(canGrab);
    find("wt_grabs")->setVisible(!canGrab);
}

void GuildRedPacketGetView::showSender() {
    if (const auto cfg = _packet.getConfig()) {
        RedPacketParts::showPictures(*getRoot(), *cfg);
        find<Label>("lab_describe")->setText(lang(cfg->des));
    }
    const GuildMemberVo sender = _packet.getSender();
    find<Label>("lab_sender")
        ->setText(lang(kGivenBy, sender.player_name, GuildDefine::GUILD_POSITION_STR(sender.position)));
    PropHead::createHead(find("wt_head"), sender.head, {.lv = sender.level, .fit = true});
    // The packet's time is when it ends, so the difference is what is left. At zero the dialog
    // closes itself, a callback that is bound to the view's life; the text callback needs only its
    // argument.
    startCountdown(find<Label>("lab_time"), _packet.time - serverTime(),
                   {detached([](Seconds left) { return lang(kTimeLeft, TimeUtil::getHMSByTime(left)); }),
                    whileAlive([this] { close(); })});
}

void GuildRedPacketGetView::showGrabs(const SC_GUILD_RED_PACKAGE_GET_LIST& packet) {
    const auto cfg = _packet.getConfig();
    if (!cfg) return;
    // The message is const, so the shares are copied to be sorted, largest first.
    std::vector<RedPacketGrab> grabs = packet.getList;
    sortByDescending(grabs, &RedPacketGrab::num);
    find<RichLabel>("rlab_count")
        ->setText(lang(CommonText::kAlignLeft, lang(kGrabCount, std::ssize(grabs), cfg->quota)));

    // Has to run before the list is moved away at the end.
    const PlayerId luckiest = findLuckiest(grabs, cfg->value);
    const auto fill = [luckiest, money = GameDefine::MoneyTypeIcon(cfg->assets_type)](Widget& row,
                                                                                      const RedPacketGrab& grab) {
        // The first test keeps the flag hidden on all rows while nobody is certain to be the
        // luckiest.
        row.find("img_flag")->setVisible(luckiest && grab.player_id == luckiest);
        row.find("img_selfIcon")->setVisible(grab.player_id == KingData::get().getPlayerId());
        PropHead::createHead(row.find("wt_grabHead"), grab.player_head, {.fit = true});
        row.find<Label>("lab_name")->setText(grab.player_name);
        row.find("img_money")->setPicture(PathUtil::getItemIconPath(money));
        row.find<Label>("lab_num")->setText(grab.num);
        row.find<Label>("lab_grabTime")->setText(TimeUtil::getTimeDescToMail(grab.time));
    };
    find<List>("pgv_grabs")->setItems(std::move(grabs), fill);
}
