/*
 * Lists the dungeons of the config table and leads into them. active() makes a row for each key of
 * the table, and fillEntry() gives it its banner, awards, red dot and lock. A tap goes through
 * enter(), which picks the controller that opens the dungeon. News of the player's level or of the
 * red dots redraws the rows in place.
 */
#include "package/dup/view/DupView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/ModeRow.h"
#include "package/dup/DupController.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupTables.h"
#include "package/dup/daily/DupDailyController.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/dup/view/DupParts.h"
#include "package/global/GlobalEvents.h"
#include "package/guide/GuideController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr int kGuideStep = 2;

void enter(DUP_TYPE type) {
    // The level is looked up at the time of the tap, so a locked dungeon gives a tip and stays
    // shut whatever the row shows.
    if (const auto level = DupDefine::getMissingOpenLevel(type))
        return TipsController::get().showTips(CommonText::kOpensAtLevel, *level);
    switch (type) {
        case DUP_TYPE::DAILY_DUP: return DupDailyController::get().openDailyDupView();
        case DUP_TYPE::ENDLESS: return DupEndlessController::get().openEndlessView(true);
        case DUP_TYPE::HERO_EXPEDITION: return DupExpeditionController::get().openHeroExpeditionView();
        case DUP_TYPE::STAR_TEMPLE: return DupTempleController::get().openStarRiverDupView();
    }
}

}  // namespace

std::string DupView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_63");
}

void DupView::addAllGlobalEventHandler() {
    addGlobalEventHandlers([this] { _entries->refreshItems(); }, Event::UPDATE_LEVEL, Event::UPDATE_DUP_RED_DOC);
}

void DupView::active() {
    // Keys are cast straight to DUP_TYPE, so they must match its values; a row whose type has no
    // case in enter() would do nothing when tapped.
    _entries->setItems(
        mapped(ConfigManager::getDuplicateListCfg().keys(), [](int key) { return static_cast<DUP_TYPE>(key); }),
        [this](Widget& row, DUP_TYPE type) { fillEntry(row, type); }, ScrollPosition::Reset);
    checkGuide();
}

void DupView::fillEntry(Widget& row, DUP_TYPE type) {
    const auto entry = ConfigManager::getDuplicateListCfg(static_cast<int>(type));
    ModeEntry mode{.picture = DupParts::getBannerPath(entry->icon),
                   .description = lang(entry->des),
                   .awards = entry->awards,
                   .hasRedDot = DupController::get().hasRedDoc(type),
                   .onTap = detached([type] { enter(type); })};
    if (const auto level = DupDefine::getMissingOpenLevel(type))
        mode.lockNotice = lang(CommonText::kOpensAtLevel, *level);
    showMode(row, mode);
}

void DupView::checkGuide() {
    GuideController& guide = GuideController::get();
    if (!guide.isAtStep(GuideId::Trial, kGuideStep)) return;
    const auto onTap = [] {
        GuideController::get().updateStepIndex();
        DupDailyController::get().openDailyDupView();
    };
    // The first row has to be the daily dungeon, because the tutorial's tap opens that one
    // directly and does not go through enter(). The rows must exist by now, so active() fills them
    // first.
    guide.pointAt(_entries->getItem(0), detached(onTap));
}
