#include "package/dup/view/DupView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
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

constexpr Vec2 kRedDotOffset{-30, -25};
constexpr int kGuideStep = 2;

void enter(DUP_TYPE type) {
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
    _entries->setItems(
        mapped(ConfigManager::getDuplicateListCfg().keys(), [](int key) { return static_cast<DUP_TYPE>(key); }),
        [this](Widget& row, DUP_TYPE type) { fillEntry(row, type); }, ScrollPosition::Reset);
    checkGuide();
}

void DupView::fillEntry(Widget& row, DUP_TYPE type) {
    const auto entry = ConfigManager::getDuplicateListCfg(static_cast<int>(type));
    row.find("img_icon")->setPicture(DupParts::getBannerPath(entry->icon));
    row.find<Label>("lab_des")->setText(lang(entry->des));
    showAwards(row.find("wt_awards"), DupParts::withoutCounts(entry->awards));

    const std::optional<int> openLevel = DupDefine::getMissingOpenLevel(type);
    row.find("img_isOpen")->setVisible(openLevel.has_value());
    row.find<Label>("lab_openNotice")->setText(lang(CommonText::kOpensAtLevel, openLevel.value_or(0)));
    UIUtil::setRedDocVisible(refOf(row), DupController::get().hasRedDoc(type),
                             {.offset = kRedDotOffset * ScreenAdapter::get().UIScale});
    onClick(row, [type] { enter(type); });
}

void DupView::checkGuide() {
    GuideController& guide = GuideController::get();
    if (!guide.isAtStep(GuideId::Trial, kGuideStep)) return;
    const auto onTap = [] {
        GuideController::get().updateStepIndex();
        DupDailyController::get().openDailyDupView();
    };
    guide.pointAt(_entries->getItem(0), detached(onTap));
}
