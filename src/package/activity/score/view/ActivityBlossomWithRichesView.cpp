/*
 * Runs a page where flowers are claimed for points and, once the time is up, points are exchanged
 * for gift boxes. setUp builds the carousel of cards, active starts the countdown, and each info
 * packet goes through redraw, which stores it in _info for the click handlers. One index ties
 * everything together: card, title, entry of kRichFlowerBoxes, target and box at the same position
 * belong to each other, which is why redraw sorts both lists by id.
 */
#include "package/activity/score/view/ActivityBlossomWithRichesView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/score/ActivityScoreController.h"
#include "package/activity/score/ActivityScoreEvents.h"
#include "package/activity/score/view/RichFlowerBoxes.h"
#include "package/common/Countdown.h"
#include "package/common/HeldItem.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

namespace {

using enum ITEM_AWARD_STATE;

constexpr TextId kBoxPrice{615912}, kScore{615914}, kNeed{615915}, kOpensIn{615923};
constexpr TextId kTasksClosed{615924}, kLocked{615925}, kTooFew{609047};
constexpr int kTasksAreClosed = 1;
/// The middle card of the first arrangement.
constexpr int kFirstFront = 2;
// The limit given to the purchase popup for one exchange.
constexpr Amount kMostAtOnce = 100;
constexpr double kSwipe = 350, kSmallTitle = 0.5;

// For example, Page and border give BlossomWithRiches_Page_border.
std::string pictureOf(std::string_view kind, std::string_view name) {
    return PathUtil::getBlossomWithRichesPNG(fmt::format("BlossomWithRiches_{}_{}", kind, name));
}

/// The cards beside the front one stand aslant, and the outermost fold away towards the edge.
CardPose getPose(int place, int way) {
    // The place counts from the front card at 0: 1 and 2 lie to its right, 5 and 4 to its left.
    // Both sides mirror each other around x = 360: 472 and 248 are 112 away, 505 and 215 are 145
    // away. A change on one side needs its counterpart on the other.
    constexpr Vec2 kLeftEdge{0, 0.5}, kRightEdge{1, 0.5}, kMiddle{0.5, 0.5};
    switch (place) {
        case 0: return {.position = {360, 0}, .order = 3, .anchor = kMiddle};
        case 1: return {.position = {472, 0}, .scale = {0.5, 0.98}, .turn = -10, .order = 2, .anchor = kMiddle};
        case 2:
            // The horizontal scale of 0 folds the card to nothing. The anchor decides where it
            // folds: for a positive way this card uses its right edge and place 4 its middle,
            // otherwise this one uses its middle and place 4 its left edge.
            return {.position = {505, 0},
                    .scale = {0, 0.96},
                    .turn = -10,
                    .order = 1,
                    .anchor = way > 0 ? kRightEdge : kMiddle};
        case 4:
            return {.position = {215, 0},
                    .scale = {0, 0.96},
                    .turn = 10,
                    .order = 1,
                    .anchor = way > 0 ? kMiddle : kLeftEdge};
        case 5: return {.position = {248, 0}, .scale = {0.5, 0.98}, .turn = 10, .order = 2, .anchor = kMiddle};
        // Place 3 ends here, hidden behind the front position.
        default: return {.position = {360, 0}, .isHidden = true};
    }
}

}  // namespace

HallLook ActivityBlossomWithRichesView::getLook() const {
    return {.background = PathUtil::getPngPath("BlossomWithRiches_BG"), .hasBanner = false};
}

void ActivityBlossomWithRichesView::bindAllEvents() {
    onClick("btnGo", &ActivityBlossomWithRichesView::exchange);
    onClick("btnGetScore", &ActivityBlossomWithRichesView::openTasks);
    onClick("btn_more",
            [this] { Game().UI.openUI(UI::ActivityBlossomWithRichesGiftBoxPreviewView, _info.exchangeList); });
    bindHelp("btn_help");
}

void ActivityBlossomWithRichesView::addAllGlobalEventHandler() {
    hear(Event::EventRichFlowerInfo, &ActivityBlossomWithRichesView::redraw);
}

void ActivityBlossomWithRichesView::setUp() {
    // The bound is the table of looks, while at() throws if there are fewer cards or titles than
    // looks.
    for (std::size_t index = 0; index < std::size(kRichFlowerBoxes); ++index) {
        const std::string name(kRichFlowerBoxes[index].card);
        _cards.at(index)->find("img1")->setPicture(pictureOf("Page", name));
        _cards.at(index)->find("img2")->setPicture(pictureOf("Page", name + "2"));
        _cards.at(index)->find("imgBorder")->setPicture(pictureOf("Page", "border"));
        _titles.at(index)->setPicture(fmt::format("BlossomWithRiches_SubFont_{}.png", name));
    }
    const Ref<Widget> area = find("wt_touch");
    const double middle = area->getHeight() / 2;
    // The poses hold only x positions, so the y of each is replaced by the middle of the touch
    // area, captured by value.
    _carousel = Carousel::create(area, _cards,
                                 {.poseAt = detached([middle](int place, int way) {
                                      CardPose pose = getPose(place, way);
                                      pose.position.y = middle;
                                      return pose;
                                  }),
                                  .swipe = kSwipe,
                                  .leftArrow = find("btnLeft"),
                                  .rightArrow = find("btnRight"),
                                  .hint = {.distance = 30, .returnTime = 1.5},
                                  .canTapArrows = false,
                                  .onFront = whileAlive([this] { showBox(); }),
                                  .onMove = whileAlive([this](int card, double nearness) {
                                      // At nearness 1 the first picture is opaque and the title
                                      // full size; at 0.5 the title has scale 0.75, and at 0 it is
                                      // down to 0.5 with the picture fully transparent.
                                      _cards.at(card)->find("img1")->setAlpha(nearness);
                                      _titles.at(card)->setScale(std::lerp(kSmallTitle, 1, nearness));
                                  })});
    for (const char* button : {"btnGo", "btnGetScore", "btn_more"}) needsData(find(button));
    // Stays hidden until redraw has data to show.
    find("wtItems")->setVisible(false);
}

void ActivityBlossomWithRichesView::active() {
    countToEnd(find<Label>("imgTips"), whileAlive([this] { showPhase(); }));
}

// Switches between the two phases: the hint counts down while time is left, and the exchange
// button replaces it afterwards. The end of the countdown calls this again, which makes the switch
// without a new packet.
void ActivityBlossomWithRichesView::showPhase() {
    const bool isOver = getTimeLeft() <= 0;
    find("btnGo")->setVisible(isOver);
    const auto hint = find<Label>("imgTips");
    hint->setVisible(!isOver);
    // Comes after both visibility changes, so that the row is laid out for what is now shown.
    find("wt_buttons")->restack();
    if (isOver) return stopCountdown(hint);
    startCountdown(hint, getTimeLeft(),
                   {.format = detached([](Seconds left) { return lang(kOpensIn, TimeUtil::getRemainTime2(left)); }),
                    .onEnd = whileAlive([this] { showPhase(); })});
}

void ActivityBlossomWithRichesView::redraw(const SC_YUNYING_RICH_FLOWER_INFO& info) {
    // The packet is copied because clicks and popups read it long after the event, and because the
    // lists are sorted here.
    _info = info;
    sortBy(_info.targetList, &ScoreTarget::id);
    sortBy(_info.exchangeList, &RichFlowerBox::id);
    _held = createHeldItem(find("wt_consumeItem"), info.scoreItem);
    find<Label>("rlab_Count")->setText(lang(kScore, info.integral));
    for (std::size_t index = 0; index < _cards.size(); ++index) {
        // A card beyond the end of the target list gets null and is not greyed.
        const ScoreTarget* target = tryAt(_info.targetList, static_cast<int>(index));
        const bool isLocked = target && target->state == NotGet;
        _cards[index]->find("img2")->setGray(isLocked);
        _titles[index]->setGray(isLocked);
    }
    showFlowers();
    UIUtil::setRedDocVisible(find("btnGetScore"), hasClaimable(info.list));

    find("wtItems")->setVisible(true);
    // The exchange yields the old flag, so the first packet brings card 2 to the front and later
    // ones keep the card that the player has turned to.
    _carousel->show(std::exchange(_hasCards, true) ? _carousel->getFront() : kFirstFront);
    // Called directly because a new packet can change the price while the front card stays the
    // same.
    showBox();
}

void ActivityBlossomWithRichesView::showFlowers() {
    find<List>("pgv_taskProgress")
        ->setItems(_info.targetList,
                   [this](Widget& node, const ScoreTarget& target, int index) { showFlower(node, target, index); });
}

void ActivityBlossomWithRichesView::showFlower(Widget& node, const ScoreTarget& target, int index) {
    // Finds the position after the last target reached, so the way is drawn without gaps: if only
    // the third of five is past NotGet, reached is 3 and the ways 0 to 2 are done.
    int reached = 0;
    for (int place = 0; place < std::ssize(_info.targetList); ++place)
        if (_info.targetList[place].state != NotGet) reached = place + 1;
    node.find("img_wayDone")->setVisible(index < reached);

    const Ref<Widget> flower = node.find("btn_award_anim");
    flower->setPicture(fmt::format("BlossomWithRiches_flower{}.png", target.id));
    flower->setGray(target.state == NotGet);
    node.find<Label>("lbl_award_num")->setText(lang(kNeed, target.need));
    UIUtil::setRedDocVisible(flower, target.state == CanGet);
    // The target is captured by value, as the next packet replaces the list it comes from. A
    // claimable flower sends the request; in any other state the click shows its awards.
    onClick(flower, [this, target] {
        if (target.state == CanGet)
            return ActivityScoreController::get().reqYunyingRichFlowerTargetAward(getActivityId(), target.id);
        Game().UI.openUI(UI::WishAwardView,
                         {.awards = PropsController::createBaseItemVos(target.awards), .state = target.state});
    });
}

// Runs when a card comes to the front and after each packet. The pictures come from the fixed
// table, but the price needs the server's list, so without an entry the old text stays.
void ActivityBlossomWithRichesView::showBox() {
    const int chosen = _carousel->getFront();
    const RichFlowerBoxLook& look = kRichFlowerBoxes[chosen];
    find("btn_Box")->setPicture(look.box);
    find("imgTitle")->setPicture(look.title);
    if (const RichFlowerBox* box = tryAt(_info.exchangeList, chosen))
        find<Label>("labTaskTips")->setText(lang(kBoxPrice, box->cost_num, lang(look.name)));
}

// Refuses in order: first a box whose flower is not reached or whose data is absent, then too few
// points for even one box. With a price of 30, holding 29 gives the tip and 30 opens the popup,
// where the player picks the count.
void ActivityBlossomWithRichesView::exchange() {
    const int chosen = _carousel->getFront();
    const ScoreTarget* flower = tryAt(_info.targetList, chosen);
    const RichFlowerBox* box = tryAt(_info.exchangeList, chosen);
    if (!flower || !box || flower->state == NotGet) return TipsController::get().showTips(kLocked);
    if (Holdings::count(_info.scoreItem) < box->cost_num) return TipsController::get().showTips(kTooFew);
    const RichFlowerBoxLook& look = kRichFlowerBoxes[chosen];
    // Captures the two ids by value and not the box pointer, which the next redraw would leave
    // dangling while the popup is still open.
    const auto onChosen = [activityId = getActivityId(), id = box->id](Amount count) {
        ActivityScoreController::get().reqYunyingRichFlowerExchangeAward(activityId, id, static_cast<int>(count));
    };
    Game().UI.openUI(UI::ActivityBlossomWithRichesBuyView, {.name = lang(look.name),
                                                            .picture = std::string(look.box),
                                                            .cost = _info.scoreItem,
                                                            .price = box->cost_num,
                                                            .limit = kMostAtOnce,
                                                            .callBack = detached(onChosen)});
}

void ActivityBlossomWithRichesView::openTasks() {
    // Either sign closes the tasks: the state sent by the server or the time running out on this
    // page, which may come before a new packet.
    if (_info.state == kTasksAreClosed || getTimeLeft() <= 0) return TipsController::get().showTips(kTasksClosed);
    Game().UI.openUI(UI::ActivityBlossomWithRichesTaskView, {getActivityId(), _info.list});
}
