/*
 * Fills the player's own profile from KingData and leads on to the screens where looks, name and
 * settings are changed. active() draws everything once; later events redraw only the person part
 * or the title's red dot. The home is chosen in two drop-down lists, whose choices both pass
 * through moveTo to the server and end in refreshHome. When the speed guide is running, opening
 * the screen also moves that guide on.
 */
#include "package/kingInfo/view/KingInfoView.h"

#include "core/mvc/ViewKit.h"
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

// Leaves province, city and hero_list at their defaults, because this screen draws home and heroes
// separately from KingData and the main line-up. A missing dragon destiny record counts as level
// 0.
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
    // Kept apart from the person events, so that a change of the red dot does not redraw the
    // person.
    addGlobalEventHandler(Event::UpdateTitleCanActive, &KingInfoView::refreshTitleRed);
}

void KingInfoView::active() {
    const KingData& king = KingData::get();
    refreshPerson();
    showStanding(getOwnProfile());
    find<Label>("lab_fans")->setText(king.getFans());
    refreshHome();
    showHeroes(king.getPlayerId(), KingDisplayHeroes::ofMainLineUp());
    // Level 74 hides the button and level 75 shows it. The row is restacked only afterwards, so
    // that it is laid out with the button's new visibility.
    find("btn_speed")->setVisible(king.getLevel() >= kSpeedSettingLevel);
    find("wt_buttons")->restack();
    refreshTitleRed();
    // Runs last because the guide points at btn_speed, which must have its visibility and place by
    // then.
    checkGuide();
}

void KingInfoView::refreshPerson() {
    showPerson(getOwnProfile());
}

void KingInfoView::refreshTitleRed() {
    UIUtil::setRedDocVisible(find("btn_title"), OrnamentController::get().getModel().getHasTitleCanActive());
}

void KingInfoView::refreshHome() {
    // Both lists are closed whichever was open, so neither stays up with choices that belong to an
    // earlier home.
    _provinces->close();
    _cities->close();
    showHome(KingData::get().province, KingData::get().city);
}

void KingInfoView::openProvinceList() {
    const auto table = ConfigManager::getProvinceCfg();
    // The rows are copied into a vector that the callback keeps, so the option number it receives
    // still refers to the order shown.
    const std::vector<ConfigRow<ProvinceCfg>> provinces(table.begin(), table.end());
    _provinces->open(
        {.options = mapped(provinces, [](auto province) { return province->province_name; }),
         .chosen = indexOf(mapped(provinces, [](auto province) { return province->id; }), KingData::get().province),
         .onChosen = whileAlive([this, provinces](int option) {
             const ProvinceCfg& province = *provinces.at(option);
             const auto& cities = province.city_list;
             // A city belongs to its province, so a new province cannot keep the old city. It
             // starts with the first entry of its city list, or with 0 when it has none.
             moveTo(province.id, cities.empty() ? 0 : cities.begin()->first);
         })});
}

void KingInfoView::openCityList() {
    const auto province = ConfigManager::getProvinceCfg(KingData::get().province);
    // Without a valid province there are no cities to offer, so the player is asked for the
    // province first.
    if (!province) return openProvinceList();
    // Ids and names are taken from the same city_list in the same order, so option n in the list
    // stands for ids[n].
    const std::vector<int> ids = keysOf(province->city_list);
    _cities->open({.options = mapped(province->city_list, [](const auto& city) { return city.second.city_name; }),
                   .chosen = indexOf(ids, KingData::get().city),
                   .onChosen = whileAlive(
                       [this, province = province->id, ids](int option) { moveTo(province, ids.at(option)); })});
}

void KingInfoView::moveTo(int province, int city) {
    GlobalController::get().reqChangeCity(province, city);
    // Draws the home from KingData and not from the arguments, and closes the list that was used.
    refreshHome();
}

void KingInfoView::checkGuide() {
    GuideController& guide = GuideController::get();
    // Any other guide, or none, leaves the screen as it is; otherwise the calls below would
    // advance a guide that does not belong here.
    if (!guide.isGuiding(GuideId::SpeedGuide)) return;
    guide.updateStepIndex();
    guide.checkNextGuide();
    // The tap on the highlighted button moves the guide on before the speed setting opens. It uses
    // nothing of this view, hence detached.
    const Callback<> onTap = detached([] {
        GuideController::get().checkNextGuide();
        openSpeedSetting();
    });
    const auto button = find("btn_speed");
    guide.pointAt(button, onTap, true);
}
