/*
 * Takes in the server's answers about beauties, stores them in the model and tells the player what
 * was gained. Slimming and award answers carry new values, so the gain is the difference from what
 * the model still holds; their handlers show it first and parse afterwards. A won beauty goes the
 * other way round, as her screen needs her from the updated model. The help tip comes last, since
 * it reads the new state.
 */
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyScreens.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/common/AttrTexts.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kSkillRaised{606133};

std::string gainText(int attr, Amount gain) {
    return fmt::format("<font color='#67de45'>{}: {}</font>", getAttrName(attr),
                       setAttrPercentStr(attr, static_cast<double>(gain), true));
}

/// What each of her slimming attributes gains by the answer.
std::vector<std::string> slimGainTexts(const BeautyVo& beauty, const SC_BEAUTY_SLIM& packet) {
    // A temporary beauty with the same id takes the packet's attributes, so that old and new
    // values come from the same getter. 300 before and 450 in the answer give a gain of 150. A
    // type missing from her earlier list gets no text.
    BeautyVo after;
    after.setSlim({beauty.getBeautyId()}, packet.attrs);
    return mapped(beauty.getSlimAttrList(), [&](const AttrValue& attr) {
        return gainText(attr.type, attrValueOf(after.getSlimAttrList(), attr.type) - attr.value);
    });
}

/// Compares the answer with the beauties as they were before it.
void showSlimGain(const BeautyModel& model, const SC_BEAUTY_SLIM& packet) {
    // True when a beauty known to the model has a higher level in the answer; unknown ones do not
    // count.
    const bool hasLevel = std::ranges::any_of(packet.beauties, [&](const ServerBeautySlim& slim) {
        const Ref<BeautyVo> beauty = model.getBeautyVo(slim.id);
        return beauty && beauty->getSlimLv() < slim.slimLv;
    });
    const bool isByProps = packet.kind == BeautySlimKind::Props;
    // Props open the screen when a level was gained, and otherwise show tips unless one key was
    // used. Energy opens it only without one key; the results of energy slimming also have a
    // packet of their own, SC_BEAUTY_SLIM_ENERGY.
    if (isByProps ? hasLevel : !packet.isOneKey) {
        // The screen tells of the first listed beauty only.
        const ServerBeautySlim slim = atOr(packet.beauties, 0);
        const Ref<BeautyVo> beauty = model.getBeautyVo(slim.id);
        if (!beauty) return;
        const int exp = BeautyRules::getExpGained(slim.id, {beauty->getSlimLv(), beauty->getSlimExp()},
                                                  {slim.slimLv, slim.slimExp});
        Game().UI.openUI(UI::BeautyShowView, {.beautyId = slim.id,
                                              .oldLv = beauty->getSlimLv(),
                                              .newLv = slim.slimLv,
                                              .addExp = exp,
                                              .attrTipList = slimGainTexts(*beauty, packet)});
    } else if (isByProps && !packet.isOneKey) {
        for (const ServerBeautySlim& slim : packet.beauties)
            if (const Ref<BeautyVo> beauty = model.getBeautyVo(slim.id))
                for (const std::string& text : slimGainTexts(*beauty, packet)) TipsController::get().showTips(text);
    }
}

}  // namespace

void BeautyController::registerSocketHandler() {
    handle(&BeautyController::onSCBeautyInfo, &BeautyController::onSCBeautyEnergyInfo,
           &BeautyController::onSCBeautySlim, &BeautyController::onSCBeautySlimEnergy,
           &BeautyController::onSCBeautyAward, &BeautyController::onSCBeautySkillUpgrade,
           &BeautyController::onSCBeautyPatronize);
    ignore<SC_BEAUTY_ADD_ENERGY>();
    handle<SC_BEAUTY_STORY_INFO>([this](const auto& packet) { getModel().parseBeautyStoryInfo(packet); });
    handle<SC_BEAUTY_DAILY_VISIT_STATE>([this](const auto& packet) { getModel().parseBeautyDailyVisitState(packet); });
}

void BeautyController::onSCBeautyInfo(const SC_BEAUTY_INFO& packet) {
    getModel().parseBeautyInfo(packet);
    // Of several beauties won at once, only the first gets the screen.
    if (packet.kind == SC_BEAUTY_INFO::kWon && !packet.beauties.empty()) {
        Game().UI.closeUI(UI::BeautyContractView);
        Game().UI.openUI(UI::BeautyGetView, getModel().getBeautyVo(packet.beauties.front().id));
    }
    showBeautyHelpTip();
}

void BeautyController::onSCBeautyEnergyInfo(const SC_BEAUTY_ENERGY_INFO& packet) {
    getModel().parseBeautyEnergyInfo(packet);
    showBeautyHelpTip();
}

void BeautyController::onSCBeautySlim(const SC_BEAUTY_SLIM& packet) {
    showSlimGain(getModel(), packet);
    getModel().parseBeautySlim(packet);
    showBeautyHelpTip();
}

void BeautyController::onSCBeautySlimEnergy(const SC_BEAUTY_SLIM_ENERGY& packet) {
    // Shows the results without touching the model.
    Game().UI.openUI(UI::BeautySlimResultView, packet.results);
}

void BeautyController::onSCBeautyAward(const SC_BEAUTY_AWARD& packet) {
    if (const Ref<BeautyVo> beauty = getModel().getBeautyVo(packet.beautyId))
        for (const AttrValue& attr : ConfigManager::getSystemParam(BeautyDefine::kAwardAttrs))
            TipsController::get().showTips(gainText(attr.type, attr.value * (packet.level - beauty->getAwardLv())));
    getModel().parseBeautyAward(packet);
    showBeautyHelpTip();
}

void BeautyController::onSCBeautySkillUpgrade(const SC_BEAUTY_SKILL_UPGRADE& packet) {
    getModel().parseBeautySkillUpgrade(packet);
    TipsController::get().showTips(kSkillRaised);
    showBeautyHelpTip();
}

void BeautyController::onSCBeautyPatronize(const SC_BEAUTY_PATRONIZE& packet) {
    // The row of the new level gives the gain, and only its first attribute is shown. The old
    // level is taken as one lower, so 5 reads as 4 to 5. Without a row or an attribute the screen
    // is skipped, yet the level is still parsed.
    const auto row = BeautyRules::getFavor(packet.beautyId, packet.level);
    if (row && !row->attr.empty()) {
        const AttrValue& gain = row->attr.front();
        Game().UI.openUI(UI::BeautyShowView, {.kind = BeautyShowArgs::Kind::Patronage,
                                              .beautyId = packet.beautyId,
                                              .oldLv = packet.level - 1,
                                              .newLv = packet.level,
                                              .attrTipList = {gainText(gain.type, gain.value)}});
    }
    getModel().parseBeautyPatronize(packet);
    showBeautyHelpTip();
}
