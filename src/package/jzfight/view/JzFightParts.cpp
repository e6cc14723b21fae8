/*
 * Small helpers for the journey's views: they turn city and buff rows into texts and pictures, and
 * pass a fight on to the battle controller.
 */
#include "package/jzfight/view/JzFightParts.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightModel.h"
#include "platform/qx/StarBar.h"

std::string getJourneyCityName(int floor, const JourneyCityCfg& city) {
    // The boss's text takes just the floor; other cities also give their number.
    return city.isBoss() ? lang(city.city_name, floor) : lang(city.city_name, floor, city.city_number);
}

void startJourneyFight(const JzFightCityArgs& city, bool skips) {
    BattleController::get().reqStartBattle(BATTLE_TYPE::JZ_FIGHT,
                                           {.id = city.cityId,
                                            .target = toText(city.nowFloor),
                                            .skip = skips ? BATTLE_SKIP_TYPE::Skip : BATTLE_SKIP_TYPE::Normal});
}

void showJourneyBuff(const Widget& panel, int buffId) {
    // A buff without a row still fills the panel, with the picture of type 1 and no stars.
    const auto buff = ConfigManager::getJZFightBuffCfg(buffId);
    panel.find("img_icon")->setPicture(getJourneyBuffPicture(buff ? buff->type : 1));
    panel.find<StarBar>("sb_star")->setValue(buff ? buff->star : 0);
    panel.find<Label>("lab_name")->setText(JzFightModel::getTypeName(buffId));
}

std::vector<std::string> getJourneyBuffTexts(const JourneyBuffCfg& buff) {
    std::vector<std::string> texts;
    // Only skills that are found count towards the two: a missing id followed by three known ones
    // gives the texts of the first two known.
    for (const SkillKey id : buff.buff_id_list)
        if (const auto skill = ConfigManager::getHeroSkillConfig(id); skill && texts.size() < 2)
            texts.push_back(skill->des);
    return texts;
}

std::string getJourneyBuffPicture(int type) {
    return fmt::format("img_buff{}.png", type);
}
