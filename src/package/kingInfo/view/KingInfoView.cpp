#include "package/kingInfo/view/KingInfoView.h"

#include "base/Clock.h"
#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "core/utils/UIUtil.h"
#include "package/gamesetting/GameSettingScreens.h"
#include "package/global/GlobalController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/GlobalTables.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/hero/vein/model/vo/DragonDestinyVo.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/kingInfo/model/KingDisplayHeroes.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/setting/SettingController.h"

namespace {

constexpr int kSpeedSettingLevel = 75;
/// So that the click which opens a picker does not close it.
constexpr double kPickerGuardSeconds = 0.15;

KingProfile getOwnProfile() {
    const KingData& king = KingData::get();
    const auto vein = HeroVeinController::get().getModel().getDragonDestinyInfo();
    return {.id = king.getPlayerId(),
            .name = king.getPlayerName(),
            .level = king.getLevel(),
            .head_id = king.getHead(),
            .head_bg = king.getHeadFrame(),
            .guild_name = king.getGuildName(),
            .stage = king.getDuanwei(),
            .title_id = king.getTitle(),
            .dragon_destiny_lv = vein ? vein->getSkillLv() : 0};
}

void openSpeedSetting() {
    Game().UI.openUI(UI::GameSettingTimescaleView);
}

}  // namespace

void KingInfoView::bindAllEvents() {
    onClick("wt_head", [] { OrnamentController::get().openOrnamentView(OrnamentTab::Head); });
    onClick("btn_show", [] { OrnamentController::get().openOrnamentView(OrnamentTab::HeadFrame); });
    onClick("btn_title", [] { OrnamentController::get().openOrnamentView(OrnamentTab::Title); });
    onClick("btn_changeName", [] { KingInfoController::get().openKingRenameView(); });
    onClick("btn_sysSet", [] { SettingController::get().openSettingView(); });
    onClick("btn_speed", [] { openSpeedSetting(); });
    onClick("wt_province", &KingInfoView::openProvinceList);
    onClick("wt_city", &KingInfoView::openCityList);
}

void KingInfoView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&KingInfoView::refreshPerson, Event::UPDATE_KINGHEAD, Event::UPDATE_HEAD_FRAME,
                           Event::UPDATE_KINGNAME, Event::UPDATE_TITLE, Event::UPDATE_LEVEL);
    addGlobalEventHandler(Event::UpdateTitleCanActive, &KingInfoView::refreshTitleRed);
    addGlobalEventHandler(Event::ClickWidget, &KingInfoView::onAnyClick);
}

void KingInfoView::active() {
    const KingData& king = KingData::get();
    refreshPerson();
    showStanding(getOwnProfile());
    find<Label>("lab_fans")->setText(king.getFans());
    refreshHome();
    showHeroes(king.getPlayerId(), KingDisplayHeroes::ofMainLineUp());
    find("btn_speed")->setVisible(king.getLevel() >= kSpeedSettingLevel);
    find("wt_buttons")->restack();
    refreshTitleRed();
    checkGuide();
}

void KingInfoView::refreshPerson() {
    showPerson(getOwnProfile());
}

void KingInfoView::refreshTitleRed() {
    UIUtil::setRedDocVisible(find("btn_title"), OrnamentController::get().getModel().getHasTitleCanActive());
}

void KingInfoView::refreshHome() {
    hidePickers();
    showHome(KingData::get().province, KingData::get().city);
}

void KingInfoView::openProvinceList() {
    std::vector<Place> places;
    for (const auto province : ConfigManager::getProvinceCfg()) {
        const int firstCity = province->city_list.empty() ? 0 : province->city_list.begin()->first;
        places.push_back({province->province_name, province->id, firstCity, province->id == KingData::get().province});
    }
    openPicker(_provinces, std::move(places));
}

void KingInfoView::openCityList() {
    const auto province = ConfigManager::getProvinceCfg(KingData::get().province);
    if (!province) return openProvinceList();
    std::vector<Place> places;
    for (const auto& [id, city] : province->city_list)
        places.push_back({city.city_name, province->id, id, id == KingData::get().city});
    openPicker(_cities, std::move(places));
}

void KingInfoView::openPicker(const Ref<Widget>& picker, std::vector<Place> places) {
    _preOpenTime = Clock::get().now();
    hidePickers();
    picker->setVisible(true);
    picker->find<List>("lv_places")->setItems(std::move(places), [this](Widget& row, const Place& place) {
        row.find<Label>("lab_place")->setText(place.name);
        row.find("img_choose")->setVisible(place.isHome);
        onClick(row, [this, place] {
            GlobalController::get().reqChangeCity(place.province, place.city);
            refreshHome();
        });
    });
}

void KingInfoView::hidePickers() {
    _provinces->setVisible(false);
    _cities->setVisible(false);
}

void KingInfoView::onAnyClick() {
    TimerManager::get().delayToNextFrame(whileAlive([this] {
        if (isActive() && Clock::get().now() - _preOpenTime > kPickerGuardSeconds) hidePickers();
    }));
}

void KingInfoView::checkGuide() {
    GuideController& guide = GuideController::get();
    if (!guide.isGuiding(GuideId::SpeedGuide)) return;
    guide.updateStepIndex();
    guide.checkNextGuide();
    const Callback<> onTap = detached([] {
        GuideController::get().checkNextGuide();
        openSpeedSetting();
    });
    const auto button = find("btn_speed");
    guide.pointAt(button, onTap, true);
}
