/*
 * Runs a page where the player chooses one hero on a turning stage and pays items for one or ten
 * recruits, and the popup that lists the prizes. Loading goes in order: the candidates fill the
 * cards, then the page's info is asked for, and that info enables the buttons and turns the stage.
 * _candidates, _cards and _avatars share one index, and heroes are told by their items throughout.
 * A choice runs from choose() through reqChosen() to onChosen(), a recruit from recruit() through
 * pay() to onWon().
 */
#include "package/activity/recruit/view/ActivityBattleOfTheGodsAndDevils.h"

#include <cmath>

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/activity/recruit/ActivityRecruitController.h"
#include "package/activity/recruit/ActivityRecruitEvents.h"
#include "package/battle/BattleController.h"
#include "package/common/Carousel.h"
#include "package/common/CostLine.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/DrawCourse.h"
#include "package/common/HeldItem.h"
#include "package/common/MoneyTexts.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/recruit/RecruitController.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kDates{615111}, kRecruits{615112}, kNoRoom{57};
/// Around the icon of what it costs.
constexpr TextId kRecruitOne{615109}, kRecruitTen{615110};
/// Around the icon of diamonds, the price and the hero's name.
constexpr TextId kAskToChoose{615118};
constexpr auto kChosenEffect = "E10134_QM";
constexpr int kShownStar = 10;
constexpr double kSmallAvatar = 0.8;

/// A candidate by his item, with the number of his pictures and a stored battle that shows him.
struct Candidate {
    int item = 0, picture = 0;
    std::string_view battle;
};
// A candidate without a row here keeps his place on the stage, but his card gets no pictures and
// the battle button does nothing for him.
constexpr Candidate kCandidates[] = {
    {28989, 2, "10001-1-14-2021357"},
    {28990, 1, "10001-1-14-2021348"},
    {28991, 3, "10001-1-14-2021401"},
    {28992, 4, "10001-1-14-2021401"},
};

// Place 0 is the front, 1 the right, 2 the back, and the default serves the left. With middle 400
// the places 0 to 3 stand at x 400, 650, 400 and 150. The order draws the front card over its
// neighbours.
CardPose getPose(double middle, int place) {
    switch (place) {
        case 0: return {.position = {middle, 0}, .order = 10};
        case 1: return {.position = {middle + 250, 0}, .scale = {0.8, 0.8}, .opacity = 0.5, .order = 5};
        case 2: return {.position = {middle, 0}, .scale = {0.5, 0.5}, .opacity = 0.3};
        default: return {.position = {middle - 250, 0}, .scale = {0.8, 0.8}, .opacity = 0.5, .order = 5};
    }
}

/// 0 for an item that is no hero.
int heroOf(ItemTid item) {
    // The hero is the first number of the item's value. An item without a row gives 0 as well.
    const auto row = ConfigManager::getItemConfig(item);
    return row ? atOr(row->value, 0) : 0;
}

}  // namespace

HallLook ActivityBattleOfTheGodsAndDevils::getLook() const {
    return {.background = PathUtil::getBattleOfTheGodsAndDevilsPNG("ActivityGodsAndDevilsBG"), .hasBanner = false};
}

// Leaves out the base class's request on purpose: onCandidates makes it once the cards are filled.
void ActivityBattleOfTheGodsAndDevils::requestData() {
    ActivityRecruitController::get().reqCfgGodRecruit(getActivityId());
    ActivityRecruitController::get().reqCfgTargetHero(getActivityId());
}

void ActivityBattleOfTheGodsAndDevils::setUp() {
    // If a recruit gets no answer, the info is asked for again, so that the page shows the
    // server's state.
    _draw = DrawCourse::create(*this, {.onUnanswered = whileAlive([this] { ActivityPage::requestData(); })});
    const Ref<Widget> area = find("wt_touch");
    // A touch hides the choose button, because the hero in front may change while the stage moves.
    // showChoice brings it back, if it is due, when a card has come to the front.
    _carousel = Carousel::create(
        area, _cards,
        {.poseAt = detached([middle = area->getWidth() / 2](int place, int) { return getPose(middle, place); }),
         .leftArrow = find("btnLeft"),
         .rightArrow = find("btnRight"),
         .hint = {.distance = 30, .returnTime = 1.5},
         .onTouch = whileAlive([this] { find("btnSelect")->setVisible(false); }),
         .onFront = whileAlive([this] { showChoice(); }),
         .onMove = whileAlive([this](int card, double nearness) { showNearness(card, nearness); })});
    find("imgLight")->setPicture(PathUtil::getBattleOfTheGodsAndDevilsPNG("ActivityGodsAndDevilsBGLight"));
    // onInfo shows the first two, and showChoice decides on the button.
    for (const char* name : {"wtItems", "wt_avatars", "btnSelect"}) find(name)->setVisible(false);
    const auto dates = find<Label>("labTimeTips");
    // Without an activity the label keeps its last text.
    countToEnd(dates, whileAlive([this, &dates = *dates] {
                   if (const Ref<ActivityVo> activity = getActivity())
                       dates.setText(lang(kDates, TimeUtil::getRemainTime5(activity->getStartTime()),
                                          TimeUtil::getRemainTime5(activity->getEndTime())));
               }));
    // Off until onInfo: before that neither the item a recruit costs nor the chosen hero is known.
    for (const char* button : {"btnGo", "btnGo2", "btnPreview", "btnHeroPreview"})
        setWidgetEnabled(find(button), false);
}

void ActivityBattleOfTheGodsAndDevils::bindAllEvents() {
    onClick("btnSelect", &ActivityBattleOfTheGodsAndDevils::choose);
    onClick("btnGo", [this] { recruit(1); });
    onClick("btnGo2", [this] { recruit(10); });
    onClick("btnPreview", [this] {
        Game().UI.openUI(UI::ActivityBattleOfTheGodsAndDevilsPreview, {_prizes, _info.targetId});
    });
    onClick("btnHeroPreview", [this] {
        if (const Candidate* candidate = findBy(kCandidates, &Candidate::item, getCandidate()))
            BattleController::get().reqBattleVideo(BattleId(std::string(candidate->battle)));
    });
    bindHelp("btn_help");
    onClick("btnExit", &ActivityBattleOfTheGodsAndDevils::closeHall);
}

void ActivityBattleOfTheGodsAndDevils::addAllGlobalEventHandler() {
    hear(Event::EventCfgTargetHeroBack, &ActivityBattleOfTheGodsAndDevils::onCandidates);
    hear(Event::EventCfgGodRecruitBack, [this](const SC_CFG_GOD_RECRUIT_BACK& packet) { _prizes = packet.awardList; });
    hearVisit(Event::EventSendGodRecruitInfo, &ActivityBattleOfTheGodsAndDevils::onInfo);
    hear(Event::EventSelectGodHeroBack, &ActivityBattleOfTheGodsAndDevils::onChosen);
    hear(Event::EventGodRecruitBack, &ActivityBattleOfTheGodsAndDevils::onWon);
    // Whoever draws again has room for a hero, or the server sees to it.
    addGlobalEventHandler(Event::EventGodsAndDevilsAgain, [this](int times) { pay(times, true); });
}

void ActivityBattleOfTheGodsAndDevils::deactive() {
    _draw->leave();
}

// The stage.

void ActivityBattleOfTheGodsAndDevils::onCandidates(const SC_CFG_TARGET_HERO_BACK& packet) {
    _candidates = packet.cfgHerTidList;
    // Stops at the shorter of the two, so a candidate too many gets no card and a card too many
    // keeps its look.
    for (std::size_t i = 0; i < std::min(_cards.size(), _candidates.size()); ++i) {
        const Candidate* candidate = findBy(kCandidates, &Candidate::item, _candidates[i]);
        if (!candidate) continue;
        _cards[i]->find("imgHero")->setPicture(
            PathUtil::getBattleOfTheGodsAndDevilsPNG(fmt::format("ActivityGodsAndDevilsHero{}", candidate->picture)));
        _cards[i]->find("imgTitle")->setPicture(fmt::format("ActivityGodsAndDevilsTitle{}.png", candidate->picture));
        _avatars.at(i)->find("imgSw")->setPicture(
            PathUtil::getHeroIcon(ConfigManager::getItemConfig(candidate->item)->icon));
    }
    // Asked for only now, since onInfo looks the chosen hero up among the candidates.
    ActivityPage::requestData();
}

void ActivityBattleOfTheGodsAndDevils::onInfo(const SC_SEND_GOD_RECRUIT_INFO& info) {
    _info = info;
    _held = createHeldItem(find("wt_consumeItem"), info.recruitCostTid);
    find<Label>("rlab_Count")->setText(lang(kRecruits, info.recruitTime));
    const std::string icon = itemIconPath(info.recruitCostTid);
    find<RichLabel>("rlab_one")->setText(lang(kRecruitOne, icon));
    find<RichLabel>("rlab_ten")->setText(lang(kRecruitTen, icon));
    for (const char* button : {"btnGo", "btnGo2", "btnPreview", "btnHeroPreview"}) setWidgetEnabled(find(button), true);

    for (const char* name : {"wtItems", "wt_avatars"}) find(name)->setVisible(true);
    // When the chosen hero is not among the candidates, the card in front stays there.
    _carousel->show(indexOf(_candidates, info.targetId).value_or(_carousel->getFront()));
    // Comes after the turn, as it ends in showChoice, which reads the front card.
    showTarget();
}

void ActivityBattleOfTheGodsAndDevils::showTarget() {
    // The chosen hero alone is in colour and marked, whichever card is in front.
    for (std::size_t i = 0; i < _cards.size(); ++i) {
        const bool isTarget = atOr(_candidates, static_cast<int>(i)) == _info.targetId;
        _cards[i]->find("imgHero")->setGray(!isTarget);
        _cards[i]->find("imgSelect")->setVisible(isTarget);
        _avatars.at(i)->find("imgS1")->setVisible(isTarget);
    }
    showChoice();
}

void ActivityBattleOfTheGodsAndDevils::showChoice() {
    // There is nothing to choose while the chosen hero himself is in front.
    find("btnSelect")->setVisible(getCandidate() != _info.targetId);
}

// Called as the stage moves, with nearness 1 for a card in front. Halfway, at 0.5, the avatar's
// scale is 0.9, between 0.8 and 1.
void ActivityBattleOfTheGodsAndDevils::showNearness(int card, double nearness) {
    for (const char* part : {"imgTitle", "imgSelect"}) _cards.at(card)->find(part)->setAlpha(nearness);
    const Ref<Widget>& avatar = _avatars.at(card);
    avatar->setScale(std::lerp(kSmallAvatar, 1, nearness));
    avatar->find("imgS2")->setAlpha(nearness);
}

ItemTid ActivityBattleOfTheGodsAndDevils::getCandidate() const {
    // Falls back to a default item when the front card has no candidate.
    return atOr(_candidates, _carousel->getFront());
}

// The choice of a hero.

void ActivityBattleOfTheGodsAndDevils::choose() {
    // Only asks whether a choice is under way. It is begun in reqChosen, after the player has
    // agreed, so a declined question leaves nothing to undo.
    if (!_choosing.checkOver()) return;
    // The stage may turn before the player agrees, and while the effect plays.
    const ItemTid candidate = getCandidate();
    const std::string question =
        lang(kAskToChoose, diamondIcon(), _info.selectCostNum, ConfigManager::getItemConfig(candidate)->name);
    askForDiamonds(_info.selectCostNum, whileAlive([this, candidate] { reqChosen(candidate); }),
                   {.question = question});
}

void ActivityBattleOfTheGodsAndDevils::reqChosen(ItemTid candidate) {
    // Checked again, because time has passed since the question was opened.
    if (!_choosing.begin()) return;
    const Ref<Widget> stage = find("wt_choice");
    const auto effect = Game().UIEffect.addSpineRo(*stage, kChosenEffect);
    // The request waits for one full loop of the effect. The choice stays under way until onChosen
    // hears the answer.
    effect->animation->registerOneLoopCompleteHandler(whileAlive([this, stage, candidate] {
        Game().UIEffect.removeSpine(*stage, kChosenEffect);
        ActivityRecruitController::get().reqSelectGodHero(getActivityId(), candidate);
    }));
}

void ActivityBattleOfTheGodsAndDevils::onChosen(const SC_SELECT_GOD_HERO_BACK& answer) {
    // Ended before the result is read, so that a refusal also lets the player choose again.
    _choosing.end();
    if (answer.result != kSuccess) return;
    _info.targetId = answer.heroId;
    _carousel->turnTo(indexOf(_candidates, answer.heroId).value_or(_carousel->getFront()));
    showTarget();
    // _prizes still holds the list from before the change, and the preview shows it.
    ActivityRecruitController::get().reqCfgGodRecruit(getActivityId());
}

// The recruits.

void ActivityBattleOfTheGodsAndDevils::recruit(int times) {
    // Ten of them bring one hero at most.
    if (roster().getUnoccupiedNum() < 1) return TipsController::get().showTips(kNoRoom);
    pay(times);
}

void ActivityBattleOfTheGodsAndDevils::pay(int times, bool isAgain) {
    // Both ways to recruit meet here, the page's buttons and the popup's, so this check covers
    // both.
    if (_draw->isUnderWay()) return;
    // One item for each recruit: ten recruits need ten. With fewer, the ways to get the item open
    // and nothing is sent.
    const ItemCount cost{_info.recruitCostTid, times};
    if (Holdings::count(cost.tid) < cost.num) return openSourcesOf(cost);
    // Kept for onWon, as the answer does not tell how many recruits were made.
    _times = times;
    ActivityRecruitController::get().reqGodRecruit(getActivityId(), times);
    _draw->begin(isAgain);
}

void ActivityBattleOfTheGodsAndDevils::onWon(const SC_GOD_RECRUIT_BACK& won) {
    const int source = _times == 1 ? ITEM_CLIENT_SOURCE_TYPE::SOURCE_GODSANDDEVILS_TREASURE_ONE
                                   : ITEM_CLIENT_SOURCE_TYPE::SOURCE_GODSANDDEVILS_TREASURE_CONTINUE;
    // The answer names the hero won but not his tid, so he is shown as the chosen one.
    const RecruitedHero hero{won.heroID, heroOf(_info.targetId)};
    // The hero covers the items, so he is seen first.
    _draw->reveal({.show = detached([items = ItemCounts(won.awardList), source, hero] {
                       // Items, source and hero are held as copies, so the reveal reads nothing
                       // from the page.
                       ShopController::get().openRewardDisplayView(items, source);
                       // Without a hero won the id is unset, and only the items are shown.
                       if (hero.id)
                           RecruitController::get().openRecruitAwardView2({.heroList = {hero}, .noStartEff = true});
                   })});
}

// The prizes.

void ActivityBattleOfTheGodsAndDevilsPreview::active(const GodRecruitPreviewArgs& args) {
    std::vector<GodRecruitAward> prizes = args.awardList;
    const auto target = std::ranges::find(prizes, args.targetId, &GodRecruitAward::tid);
    // Brings the chosen hero to the front and keeps the others in order: with C chosen, A B C D
    // becomes C A B D. If he is not in the list, it stays as it came.
    if (target != prizes.end()) std::rotate(prizes.begin(), target, target + 1);
    find<List>("pgv_awards")
        ->setItems(prizes, [this, chosen = args.targetId](Widget& cell, const GodRecruitAward& prize) {
            const bool isTarget = prize.tid == chosen;
            PropItemOptions options{.scale = 0.9};
            // Only the chosen hero's cell gets a tap of its own, which opens his hero page.
            if (isTarget)
                options.onTap = whileAlive([this, tid = heroOf(chosen)] {
                    close();  // it would hide the hero
                    HeroController::get().openHeroView(make<HeroDemoVo>(tid, kShownStar));
                });
            PropItem::createItem(cell.find("wt_item"), ItemCount{prize.tid, prize.num}, options);
            cell.find("img_target")->setVisible(isTarget);
        });
}
