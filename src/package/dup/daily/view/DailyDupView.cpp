/*
 * Shows the daily dungeon kinds as tabs and the levels of the selected one as rows, and turns taps
 * into battle or sweep requests. setUp decides which kinds are listed, active picks one of them,
 * and showLevels fills the rest of the screen from it. The view keeps the selection, the
 * recommended level and the player's power, while tries and cleared levels are read from the model
 * at each use. When the server's answer updates the model, the global event repaints the tries,
 * rows and tabs.
 */
#include "package/dup/daily/view/DailyDupView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/ButtonLook.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/Recharge.h"
#include "package/dup/daily/DupDailyController.h"
#include "package/dup/daily/DupDailyEvents.h"
#include "package/dup/daily/DupDailyTables.h"
#include "package/dup/daily/model/DupDailyModel.h"
#include "package/dup/daily/model/vo/DailyDupVo.h"
#include "package/dup/view/DupParts.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/tips/TipsController.h"

using DailyDupRules::StageLock;

namespace {

constexpr TextId kFight{13301}, kWithPrice{13302}, kPowerNeeded{13303}, kSweep{13304}, kVipBuysMore{13305};
constexpr TextId kPowerTooLow{13307}, kHelp{13308}, kTooWeak{13310};
constexpr TextId kNoTriesLeft{785}, kClearALevelFirst{614028}, kCannotPayAll{25520};
constexpr int kGuideStep = 3;
/// The default tab is the first with fewer free tries used.
constexpr int kUsualFreeTries = 2;
constexpr double kScrollSeconds = 0.5;

DupDailyModel& model() {
    return DupDailyController::get().getModel();
}

void requestBattle(DailyDupType type, int levelId, BATTLE_SKIP_TYPE skip) {
    BattleController::get().reqStartBattle(DupDefine::DailyDupBattleType(type), {.id = levelId, .skip = skip});
}

// Names a VIP level in the tip when getNextVip finds one for this kind, and otherwise just says
// that no tries are left.
void refuseWithoutTries(const DailyDupVo& kind) {
    const std::optional<int> vip = DailyDupRules::getNextVip(kind.getCfg(), KingData::get().getVipLevel());
    TipsController::get().showTips(vip ? lang(kVipBuysMore, *vip) : lang(kNoTriesLeft));
}

// A lock takes the place of the action, so a price appears only on a level that can be entered. At
// a price of 50 the caption joins 50 and the action; at 0, with a free try left, it is the action
// alone.
std::string getStartLabel(const DailyDupVo& kind, const DailyDupStageCfg& level, bool isCleared, StageLock lock) {
    if (lock == StageLock::Level) return lang(CommonText::kLevelNeeded, level.lev_limit);
    if (lock == StageLock::Power) return lang(kTooWeak);
    const std::string action = lang(isCleared ? kSweep : kFight);
    const Amount price = kind.getNextTryPrice();
    return price > 0 ? lang(kWithPrice, price, action) : action;
}

}  // namespace

void DailyDupView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick(_sweepAll, &DailyDupView::sweepAll);
}

void DailyDupView::addAllGlobalEventHandler() {
    // Repaints in place: the selection and _recommendedId stay as they were, since only showLevels
    // computes the recommended level anew.
    addGlobalEventHandler(Event::UPDATE_DAILY_DUP_INFO, [this] {
        showTries();
        _levels->refreshItems();
        _tabs->refreshItems();
    });
}

void DailyDupView::setUp() {
    // Taken once, so that the lock a row displays in fillLevel and the lock start checks on a tap
    // compare against the same power.
    _playerFight = KingData::get().getFight();
    // With no heroes the best star stays 0.
    int bestStar = 0;
    for (const Ref<HeroVo>& hero : roster().getHeroList()) bestStar = std::max(bestStar, hero->getStar());
    for (const auto kind : ConfigManager::getDailyDupCfg())
        if (DailyDupRules::isListed(*kind, KingData::get().getLevel(), bestStar))
            _listed.push_back(static_cast<DailyDupType>(kind.key()));
}

void DailyDupView::active(const DailyDupArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // A kind asked for by the caller counts only if it is listed. The selection has to be settled
    // before the tabs are filled, because fillTab compares each tab with it.
    _selected = args.type && contains(_listed, *args.type) ? *args.type : getDefaultKind();
    _tabs->setItems(_listed, [this](Widget& tab, DailyDupType type) { fillTab(tab, type); });
    // The fallback kind may itself be unlisted; the tabs then start at the first item.
    _tabs->scrollToItem(indexOf(_listed, _selected).value_or(0));
    showLevels();
}

// Serves one step of the trial guide and otherwise does nothing. It waits for the opening effect
// to end, so the button it points at is in its final place.
void DailyDupView::openEffectEnd() {
    GuideController& guide = GuideController::get();
    if (!guide.isAtStep(GuideId::Trial, kGuideStep)) return;
    // showLevels sends the list towards the recommended level, while the guide needs the first
    // row.
    _levels->jumpToTop();
    const Ref<Widget> button = _levels->getItem(0)->find("btn_start");
    // The kind and level are captured by value, so the handler doesn't depend on the view. It
    // requests the battle directly instead of going through start, then moves the guide on and
    // saves its progress.
    const auto onTap = [type = _selected, levelId = getKind().getCfg().dup_list.begin()->first] {
        requestBattle(type, levelId, BATTLE_SKIP_TYPE::Normal);
        GuideController::get().updateStepIndex();
        GuideController::get().saveGuideFinish();
    };
    guide.pointAt(button, detached(onTap), true);
}

// Walks the tabs in their listed order and skips kinds that are unreported or still locked by
// level. With free tries used of 2, 1 and 0 the second kind is chosen, because 2 is not below
// kUsualFreeTries. If none qualifies, COIN is the answer.
DailyDupType DailyDupView::getDefaultKind() const {
    for (const DailyDupType type : _listed) {
        const Ref<DailyDupVo> kind = model().getDailyInfoByType(type);
        if (kind && kind->getFreeTimes() < kUsualFreeTries && model().isDailyDupOpen(type)) return type;
    }
    return DailyDupType::COIN;
}

// Returns a copy, so a caller works on one consistent report even if the model is updated
// meanwhile.
DailyDupVo DailyDupView::getKind() const {
    const Ref<DailyDupVo> kind = model().getDailyInfoByType(_selected);
    return kind ? *kind : DailyDupVo({.type = _selected});
}

void DailyDupView::fillTab(Widget& tab, DailyDupType type) {
    const auto cfg = ConfigManager::getDailyDupCfg(static_cast<int>(type));
    const Ref<DailyDupVo> kind = model().getDailyInfoByType(type);
    tab.find<Label>("lab_name")->setText(lang(cfg->name));
    tab.find("img_icon")->setPicture(cfg->icon + ".png");
    tab.find("img_lock")->setVisible(!model().isDailyDupOpen(type));
    tab.find("img_select")->setVisible(type == _selected);
    UIUtil::setRedDocVisible(tab.find("img_icon"), kind && kind->checkRedDoc());
    onClick(tab, [this, type] { onTabClick(type); });
}

// A locked kind answers with its opening level and leaves the selection alone.
void DailyDupView::onTabClick(DailyDupType type) {
    if (!model().isDailyDupOpen(type))
        return TipsController::get().showTips(CommonText::kOpensAtLevel,
                                              ConfigManager::getDailyDupCfg(static_cast<int>(type))->lev_limit);
    Game().Audio.play(CommonSound::kTab);
    // The exchange stores the new kind and yields the old one; a tap on the tab already selected
    // ends here, without refilling the levels.
    if (std::exchange(_selected, type) == type) return;
    _tabs->refreshItems();
    showLevels();
}

void DailyDupView::showLevels() {
    const DailyDupVo kind = getKind();
    const std::vector<int> levelIds = keysOf(kind.getCfg().dup_list);
    // Set before the rows are filled, since fillLevel compares each level with it.
    _recommendedId = kind.getCommendDupId();
    find("img_banner")->setPicture(DupParts::getBannerPath(kind.getCfg().banner));
    showTries();
    _levels->setItems(levelIds, [this](Widget& row, int levelId) { fillLevel(row, levelId); });
    // Gives the animated scroll the end of the list as its starting point for every kind. A
    // recommended id that is not among the levels leads to the first row.
    _levels->jumpToBottom();
    _levels->scrollToItem(indexOf(levelIds, _recommendedId).value_or(0), kScrollSeconds);
}

void DailyDupView::showTries() {
    const DailyDupVo kind = getKind();
    find<Label>("lab_times")->setText(lang(CommonText::kTriesLeft, kind.getTriesLeft()));
    // The same two conditions are tested in sweepAll, which explains each refusal with a tip.
    _sweepAll->setGray(!kind.isSweep() || kind.getTriesLeft() == 0);
}

void DailyDupView::fillLevel(Widget& row, int levelId) {
    const DailyDupVo kind = getKind();
    const DailyDupStageCfg& level = kind.getCfg().dup_list.at(levelId);
    const bool isCleared = kind.isPass(levelId);
    // A cleared level is never locked, even if the player's power is now below its limit.
    const StageLock lock =
        isCleared ? StageLock::None : DailyDupRules::getStageLock(level, KingData::get().getLevel(), _playerFight);

    row.find("img_difficulty")->setPicture(fmt::format("activity_2{}.png", level.difficulty));
    row.find<Label>("lab_levelName")->setText(level.title_name);
    row.find("lab_recommend")->setVisible(levelId == _recommendedId);
    showAwards(row.find("wt_awards"), level.awards);
    const auto power = row.find<Label>("lab_powerLimit");
    power->setText(lang(kPowerNeeded, level.power));
    // The power line appears for either lock, so also when the level is what holds the player
    // back.
    power->setVisible(lock != StageLock::None);

    const Ref<Widget> button = row.find("btn_start");
    setButtonLook(*button, isCleared ? ButtonLook::Gold : ButtonLook::Red);
    button->find<Label>(Button::kCaptionName)
        ->setText(lang(CommonText::kAlignCenter, getStartLabel(kind, level, isCleared, lock)));
    button->setGray(lock != StageLock::None);
    onClick(button, [this, levelId] { start(levelId); });
}

// Checks run from the general to the particular: tries, then diamonds, then the level itself. They
// are made again on the tap because the row may have been filled from an earlier state.
void DailyDupView::start(int levelId) {
    const DailyDupVo kind = getKind();
    if (kind.getTriesLeft() == 0) return refuseWithoutTries(kind);
    // The price is 0 while a free try is left. A failed check ends the attempt here, before a
    // request is sent.
    if (!checkDiamondsOrAsk(kind.getNextTryPrice())) return;
    // Cleared levels leave before the lock test, in line with fillLevel, which treats them as
    // unlocked.
    if (kind.isPass(levelId)) return requestBattle(_selected, levelId, BATTLE_SKIP_TYPE::Sweep);

    const DailyDupStageCfg& level = kind.getCfg().dup_list.at(levelId);
    switch (DailyDupRules::getStageLock(level, KingData::get().getLevel(), _playerFight)) {
        case StageLock::Level: return TipsController::get().showTips(CommonText::kLevelNeeded, level.lev_limit);
        case StageLock::Power: return TipsController::get().showTips(kPowerTooLow, level.power);
        case StageLock::None: return requestBattle(_selected, levelId, BATTLE_SKIP_TYPE::Normal);
    }
}

void DailyDupView::sweepAll() {
    const DailyDupVo kind = getKind();
    if (!kind.isSweep()) return TipsController::get().showTips(kClearALevelFirst);
    if (kind.getTriesLeft() == 0) return refuseWithoutTries(kind);
    // The diamonds must cover the whole estimate; there is no partial sweep. Passing this only
    // requests the preview.
    if (KingData::get().getDiamond() < kind.getSweepAllPrice()) return TipsController::get().showTips(kCannotPayAll);
    DupDailyController::get().reqSweepAllPreview(_selected);
}
