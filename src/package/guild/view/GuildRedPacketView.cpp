/*
 * Lets the player give red packets, grab those of others and see who gave most, on three tabs of
 * one dialog. Opening it asks the server for fresh data and picks a tab; events then redraw the
 * page from the model. On the giving page _kind is the shared state: turning the carousel changes
 * it, the cards are arranged around it, and the texts, prices and purchases follow it. Kinds and
 * tab values count from 1, while cards, tab positions and buttons count from 0, hence the shifts
 * by one.
 */
#include "package/guild/view/GuildRedPacketView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/RankBoard.h"
#include "package/friend/FriendController.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/model/GuildModel.h"
#include "package/guild/view/RedPacketParts.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "platform/engine/Action.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr AudioId kTabSound{2009};
constexpr TextId kValue{808}, kPrice{812}, kSendsLeft{806}, kNoSendsLeft{814}, kTooFewSends{846};
constexpr TextId kGivenBy{816}, kNoPackets{974070}, kNobodyGave{974071};
/// The price of ten packets of the first kind.
constexpr int kPriceOfTen = 118;
/// The sends that each button takes.
constexpr std::array kSendsNeeded{1, 5, 10};

constexpr double kSwipe = 50, kTurnSeconds = 0.2, kSideScale = 0.8;
constexpr int kFrontOrder = 10000;

// The values serve as state numbers of "sc_state", so their order has to match the states in the
// layout.
enum Face { Grabbed, CanGrab, Gone };

GuildModel& guild() {
    return GuildController::get().getModel();
}

Face faceOf(RedPacketState state) {
    switch (state) {
        case RedPacketState::CanGrab: return CanGrab;
        case RedPacketState::Grabbed: return Grabbed;
        // Covers every state other than the two above, so an unexpected one is shown as gone and
        // not as open to grab.
        default: return Gone;
    }
}

void fillPacket(Widget& row, const GuildRedPacketVo& packet) {
    const GuildMemberVo sender = packet.getSender();
    RedPacketParts::showPictures(row, *packet.getConfig());
    row.find<Label>("lab_text")
        ->setText(lang(kGivenBy, sender.player_name, GuildDefine::GUILD_POSITION_STR(sender.position)));
    row.find("sc_state")->setVisible(true);
    row.find<StateContainer>("sc_state")->setState(faceOf(packet.state));
    // Only a packet that can still be grabbed keeps its colours. The others can be tapped too, and
    // their dialog then shows who got what.
    row.find("wt_packet")->setGray(packet.state != RedPacketState::CanGrab);
    row.setClickHandler(detached([id = packet.id] { GuildController::get().openGuildRedPacketGetView(id); }));
}

void fillRank(Widget& row, const GuildRedPacketRankVo& giver, int index) {
    // The list arrives in the order of rank, so the index gives it: index 0 is rank 1.
    showRankedPlayer(row,
                     {.rank = index + 1, .id = giver.player_id, .name = giver.player_name, .head = giver.player_head});
    row.find<Label>("lab_cost")->setText(toText(giver.cost));
    row.find<Label>("lab_count")->setText(giver.num);
}

}  // namespace

void GuildRedPacketView::bindAllEvents() {
    _swipe = SwipeTurn::create(find("wt_carousel"), whileAlive([this](int by) { turn(by); }), kSwipe);
    // Moves on to the next kind, which stands at the right, so the cards appear to shift to the
    // left; the other button does the reverse.
    onClick("btn_left", [this] { turn(1); });
    onClick("btn_right", [this] { turn(-1); });
    // Buttons are numbered from 1 in the layout but from 0 in send(), so "btn_send3" calls
    // send(2), which needs 10 sends. The number is captured by value because the loop goes on
    // changing it.
    for (int button = 0; button < std::ssize(kSendsNeeded); ++button)
        onClick(fmt::format("btn_send{}", button + 1), [this, button] { send(button); });
}

void GuildRedPacketView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::InitRedPackageListData, [this] {
        showPage();
        refreshRedDot();
    });
    addGlobalEventHandler(Event::UpdateRedPackageData, [this](const RedPackageChange& change) {
        // The player may now give fewer.
        if (getTab() == RedPacketTab::Send && change.isSelf) GuildController::get().reqRedPackagePanel();
        if (getTab() == RedPacketTab::Receive) showPackets();
        refreshRedDot();
    });
}

void GuildRedPacketView::setUp() {
    // Set once, as this button shows only for the first kind; the price on "btn_send1" changes
    // with the kind and is set in showKind().
    find<Button>("btn_send3")->setText(lang(kPrice, kPriceOfTen));
    for (int kind = 1; kind <= kKinds; ++kind) {
        const auto cfg = ConfigManager::getGuildRedPacketCfg(kind);
        const Widget& card = *at(_cards, kind - 1);
        RedPacketParts::showPictures(card, *cfg);
        card.find<Label>("lab_text")->setText(lang(cfg->des));
        // A card on the carousel stands for a kind and not for a packet someone gave, so it has no
        // state to show.
        card.find("sc_state")->setVisible(false);
    }
}

void GuildRedPacketView::active(RedPacketTab tab) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    GuildController::get().reqRedPackagePanel();
    // Without a tab asked for, the dialog opens where there is something to grab, or else where
    // the player can give.
    if (tab == RedPacketTab::None)
        tab = guild().getIsCanReceiveRedPacket() ? RedPacketTab::Receive : RedPacketTab::Send;
    // Puts the cards in place at once, without the movement of a turn.
    arrangeKinds(false);
    _tabs->show(
        {.start = static_cast<int>(tab) - 1, .sound = kTabSound, .onChosen = whileAlive([this] { showPage(); })});
    refreshRedDot();
}

RedPacketTab GuildRedPacketView::getTab() const {
    // With no tab chosen yet this gives the tab with value 1, the first on the strip.
    return static_cast<RedPacketTab>(_tabs->getChosen().value_or(0) + 1);
}

void GuildRedPacketView::showPage() {
    const RedPacketTab tab = getTab();
    find<StateContainer>("sc_page")->setState(static_cast<int>(tab) - 1);
    if (tab == RedPacketTab::Send) showKind();
    if (tab == RedPacketTab::Receive) showPackets();
    if (tab == RedPacketTab::Ranking) showRanking();
}

void GuildRedPacketView::refreshRedDot() {
    _tabs->setRedDot(static_cast<int>(RedPacketTab::Receive) - 1, guild().getIsCanReceiveRedPacket());
}

void GuildRedPacketView::turn(int by) {
    // Wraps around at both ends. From kind 3 by 1: (2 + 1 + 3) % 3 + 1 = 1; from kind 1 by -1: (0
    // - 1 + 3) % 3 + 1 = 3. Adding kKinds keeps the remainder from going negative, which holds for
    // steps down to -3.
    _kind = (_kind - 1 + by + kKinds) % kKinds + 1;
    arrangeKinds(true);
    showKind();
}

/// The next kind stands at the right of the one in front, and the one after that at the left.
void GuildRedPacketView::arrangeKinds(bool isMoving) {
    const Ref<Widget> stage = find("wt_carousel");
    // Offsets in half card widths for the front, the right and the left, one for each kind. On a
    // stage 600 wide with cards 200 wide the centres are at 300, 400 and 200.
    constexpr std::array kSides{0, 1, -1};
    for (int place = 0; place < kKinds; ++place) {
        // Counts on from the kind in front: with _kind 2 the places 0, 1 and 2 take the cards at
        // index 1, 2 and 0, that is kinds 2, 3 and 1.
        const Ref<Widget>& card = at(_cards, (_kind - 1 + place) % kKinds);
        const bool isFront = place == 0;
        const Vec2 position{stage->getWidth() / 2 + kSides[place] * card->getWidth() / 2, stage->getHeight() / 2};
        const double scale = isFront ? 1 : kSideScale;
        card->setZOrder(isFront ? kFrontOrder : 0);
        card->setGray(!isFront);
        // A quick second turn can come while the last one is still running; the old movement would
        // otherwise pull the card away from its new place.
        card->stopAllActions();
        if (isMoving) {
            card->runAction(act::moveTo(kTurnSeconds, position));
            card->runAction(act::scaleTo(kTurnSeconds, scale));
        } else {
            card->setPosition(position);
            card->setScale(scale);
        }
    }
}

void GuildRedPacketView::showKind() {
    const auto cfg = ConfigManager::getGuildRedPacketCfg(_kind);
    const std::string icon = PathUtil::getItemIconPath(GameDefine::MoneyTypeIcon(cfg->assets_type));
    find<RichLabel>("rlab_value")->setText(lang(CommonText::kAlignLeft, lang(kValue, icon, cfg->value)));
    find<Label>("lab_quota")->setText(cfg->quota);
    find<Label>("lab_word")->setText(lang(cfg->word));
    find<RichLabel>("rlab_sends")
        ->setText(lang(CommonText::kAlignCenter, lang(kSendsLeft, guild().getSendPackageCount(_kind))));
    showAwards(find("pgv_awards"), cfg->awards);

    find<Button>("btn_send1")->setText(lang(kPrice, cfg->rmb));
    // Only the first kind can be bought five or ten at a time; for the others these parts
    // disappear and the remaining button is laid out anew.
    for (const auto part : {"wt_send2", "wt_send3"}) find(part)->setVisible(_kind == 1);
    find("wt_sends")->restack();
}

void GuildRedPacketView::send(int button) {
    const int left = guild().getSendPackageCount(_kind);
    // Tested first, so that a player with nothing left hears that, and not that this button needs
    // more. With 3 left the first button goes on to the payment, while the second, which needs 5,
    // brings the other tip.
    if (left <= 0) return TipsController::get().showTips(kNoSendsLeft);
    if (left < at(kSendsNeeded, button)) return TipsController::get().showTips(kTooFewSends);
    VIPController::get().sendPayByPayIDItemType(atOr(ConfigManager::getGuildRedPacketCfg(_kind)->goods, button));
}

void GuildRedPacketView::showPackets() {
    setItemsOrNotice(*find<List>("pgv_packets"), guild().getRedPackageList(), &fillPacket, kNoPackets);
}

void GuildRedPacketView::showRanking() {
    // A copy of its own, since it is moved into the list below. All that concerns the first giver
    // must be done before that move, because best refers into it.
    std::vector<GuildRedPacketRankVo> givers = guild().getRedPackageRankList();
    const Ref<Widget> first = find("wt_first");
    first->setVisible(!givers.empty());
    if (!givers.empty()) {
        const GuildRedPacketRankVo& best = givers.front();
        first->find<Label>("lab_first")->setText(best.player_name);
        PropHead::createHead(first->find("wt_firstHead"), best.player_head, {.lv = best.getPlayerLvl(), .fit = true});
        // Bound anew at each redraw with a copy of the id, so the button follows a change at the
        // top.
        onClick("btn_look", [id = best.player_id] { FriendController::get().reqPlayerInfo(id); });
    }
    setItemsOrNotice(*find<List>("pgv_rank"), std::move(givers), &fillRank, kNobodyGave);
}
