/*
 * Shows a hero's attributes and the four bonus levels that add to them, from guild, holy, sworn
 * hall and land. The two `active` methods differ in their source: one reads the player's own
 * models or computes a demo hero, the other takes the values handed over for another hero. Both
 * fill an AttrMap and a Bonuses, then pass them to the shared showAttrs and showBonuses. An empty
 * level in Bonuses means that the source does not apply, which is different from level 0.
 */
#include "package/hero/detail/view/HeroAttrTipsView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/common/AttrRows.h"
#include "package/common/HelpButton.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/model/GuildModel.h"
#include "package/guild/model/vo/GuildSkillVo.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/landStrength/model/LandStrengthModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/swornhall/model/vo/SwornSkillVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kGuildSkill{12747}, kHoly{12741}, kSwornSkill{608319}, kLand{607901};
constexpr TextId kNone{58067}, kHolyLevel{58068};
constexpr TextId kNoGuild{29001}, kHelp{610014};
// The order is that of the numbered "wt_attr" rows, since showAttrs pairs them by index. A new
// attribute needs a row at the same position.
constexpr std::array kShownAttrs{ATTR::ATK,
                                 ATTR::HP,
                                 ATTR::DEF,
                                 ATTR::SPEED,
                                 ATTR::CRITICAL,
                                 ATTR::CRITICAL_DODGE,
                                 ATTR::CRITICAL_HARM,
                                 ATTR::CRITICAL_HARM_DODGE,
                                 ATTR::CONTROL,
                                 ATTR::CONTROL_DODGE,
                                 ATTR::HIT,
                                 ATTR::EVADE,
                                 ATTR::HARM_DEEPEN,
                                 ATTR::HURT_AVOID,
                                 ATTR::CURE,
                                 ATTR::CURED,
                                 ATTR::PHYSICS_HARM,
                                 ATTR::PHYSICS_HARM_DODGE,
                                 ATTR::MAGIC_HARM,
                                 ATTR::MAGIC_HARM_DODGE,
                                 ATTR::NATION_VALIANT,
                                 ATTR::NATION_BRAINS};
constexpr std::array kNationAttrs{ATTR::NATION_VALIANT, ATTR::NATION_BRAINS};

/// The hall's levels count in eight steps each.
constexpr int kSwornStepsPerLevel = 8;
bool isOpen(int function) {
    return FuncOpenController::get().isFuncOpen(function);
}

std::string levelText(int level) {
    return fmt::format("Lv.{}", level);
}

// A missing skill counts as level 0, so it shows as "Lv.0" and not as the text for none.
int levelOf(const Ref<GuildSkillVo>& skill) {
    return skill ? skill->getSkillLvl() : 0;
}

/// Those of a packet; the first value of an attribute counts.
AttrMap firstValues(const AttrValues& attrs) {
    AttrMap values;
    // Walks backwards so that the earliest entry is written last and stays: of ATK 10 followed by
    // ATK 20, 20 is set first and then replaced by 10.
    for (const AttrValue& attr : std::views::reverse(attrs)) values.set(attr.type, attr.value);
    return values;
}

// Computed from template, star, step and level alone. The nation attributes are left out and so
// stay unset.
AttrMap baseAttrs(const HeroVo& hero) {
    AttrMap values;
    for (const int attr : kShownAttrs)
        if (!contains(kNationAttrs, attr))
            values.set(
                attr, HeroCalculate::calBaseAttr(attr, hero.getTid(), hero.getStar(), hero.getStep(), hero.getLevel()));
    return values;
}

}  // namespace

void AttrBreakdownView::bindAllEvents() {
    onClick("wt_add1", &AttrBreakdownView::openGuildSkills);
    onClick("wt_add2", &AttrBreakdownView::openHoly);
    onClick("wt_add3", [this] {
        SwornHallController::get().openSwornSkillUpgrade();
        close();
    });
    onClick("wt_add4", [this] {
        LandStrengthController::get().openView();
        close();
    });
    // Reads `_nation` at the click, so this one binding serves whatever showAttrs stored last.
    onClick("btn_tips", [this] { HeroCompanionController::get().openFlagAttrTipsView(_nation); });
    bindHelpButton(find("btn_attrTips"), kHelp);
}

void AttrBreakdownView::showAttrs(const AttrMap& attrs, bool showsNation) {
    // Cleared first, so that nothing of a hero shown earlier remains when the new attributes lack
    // a nation value.
    _nation = {};
    const std::vector<Ref<Widget>> rows = findNumbered("wt_attr");
    for (std::size_t index = 0; index < kShownAttrs.size(); ++index)
        showAttrRow(*at(rows, index), kShownAttrs[index],
                    HeroCalculate::getAttrStr(kShownAttrs[index], attrs[kShownAttrs[index]]));
    for (const int attr : kNationAttrs)
        if (attrs.contains(attr)) _nation.set(attr, attrs[attr]);
    find("wt_nation")->setVisible(showsNation);
}

void AttrBreakdownView::showBonuses(JOB job, CAMP camp, const Bonuses& bonuses) {
    const auto show = [this](std::string_view row, const std::string& name, const std::string& value) {
        find(row)->find<Label>("lab_name")->setText(name);
        find(row)->find<Label>("lab_value")->setText(value);
    };
    const std::string none = lang(kNone), jobName = HeroDefine::JOB_NAME(job);
    // An empty level gives the text for none, while a level of 0 gives "Lv.0".
    show("wt_add1", lang(kGuildSkill) + jobName, bonuses.guildLevel ? levelText(*bonuses.guildLevel) : none);
    show("wt_add2", HeroDefine::CAMP_NAME(camp) + lang(kHoly),
         bonuses.holyLevel ? lang(kHolyLevel, *bonuses.holyLevel, bonuses.holyStep) : none);
    show("wt_add3", worded("{}-{}", lang(kSwornSkill), jobName), levelText(bonuses.swornLevel.value_or(0)));
    show("wt_add4", worded("{}-{}", lang(kLand), HeroDefine::CAMP_NAME2(camp)), levelText(bonuses.landLevel));
    // The sworn level governs both rows, as the land level has no empty state of its own. The 0
    // put in for a missing sworn level is therefore never seen.
    for (const auto row : {"wt_add3", "wt_add4"}) find(row)->setVisible(bonuses.swornLevel.has_value());
    find("wt_add")->restack(Fit::Ancestors);
}

void AttrBreakdownView::openGuildSkills() {
    // Without a guild the tip appears and this view stays open.
    if (!KingData::get().getHasGuild()) return TipsController::get().showTips(kNoGuild);
    GuildController::get().openGuildSkillView();
    close();
}

void AttrBreakdownView::openHoly() {
    if (!HeroBagController::get().isHolyOpen(true)) return;
    // Detached, because this view closes right away and a task tied to its life would be dropped.
    // The dialogs are closed before the bag opens, so that the bag is not closed with them.
    TimerManager::get().delayToNextFrame(detached([] {
        Game().UI.closeAllDialogOpenUI();
        HeroController::get().openHeroBagView(HeroBagPage::Holy);
    }));
    close();
}

void HeroAttrTipsView::active(const HeroAttrTipsArgs& args) {
    // With an id the hero is looked up in the roster; without one a demo hero is made from the
    // template and star. An id that is not found closes the view.
    const Ref<HeroVo> hero = args.id ? findHero(args.id) : Ref<HeroVo>(make<HeroDemoVo>(args.tid, args.star));
    if (!hero) return close();
    // An owned hero shows the attributes passed in the arguments, a demo hero the computed base
    // values.
    showAttrs(args.id ? firstValues(args.attr_list) : baseAttrs(*hero), isOpen(Func_ID_NationalWar));

    Bonuses bonuses;
    if (KingData::get().getHasGuild())
        bonuses.guildLevel = levelOf(GuildController::get().getModel().getGuildSkillVo(hero->getJob()));
    const Ref<HeroHolyVo> holy = HeroBagController::get().getModel().getHolies().getHolyVo(hero->getCamp());
    // In any other state the levels stay empty and the row shows the text for none.
    if (holy && holy->getState() == 1) {
        bonuses.holyLevel = holy->getLv();
        bonuses.holyStep = holy->getStep() / HeroHolyVo::kStageSteps;
    }
    // While the hall is closed the sworn level stays empty, which hides the sworn and the land
    // row.
    if (isOpen(Func_ID_SwronHall)) {
        bonuses.swornLevel = levelOf(SwornHallController::get().getModel().getSkillVo(hero->getJob()));
        bonuses.landLevel = LandStrengthController::get().getModel().getLv(hero->getCamp());
    }
    showBonuses(hero->getJob(), hero->getCamp(), bonuses);
}

void OtherHeroAttrTipsView::active(const OtherHeroAttrTipsArgs& args) {
    // A missing level and a negative one both count as unknown; 0 is a known level.
    const auto isKnown = [](std::optional<int> level) { return level && *level >= 0; };
    const bool hasNation = std::ranges::any_of(kNationAttrs, [&](int attr) { return args.attr_list[attr] > 0; });
    // A positive nation value shows the section even if the function is not open for this player.
    showAttrs(args.attr_list, hasNation || isOpen(Func_ID_NationalWar));

    Bonuses bonuses;
    if (isKnown(args.guild_skill_lv)) bonuses.guildLevel = args.guild_skill_lv;
    // Unlike the guild level, a holy level of 0 is treated as missing.
    if (args.holy_lv.value_or(0) != 0) {
        bonuses.holyLevel = args.holy_lv;
        bonuses.holyStep = args.holy_step.value_or(0);
    }
    if (isKnown(args.swornSkillLV)) {
        // Whole division drops the steps of an unfinished level: 20 steps give level 2, and 7 give
        // level 0.
        bonuses.swornLevel = *args.swornSkillLV / kSwornStepsPerLevel;
        // A missing or negative land level shows as 0.
        bonuses.landLevel = std::max(args.dishaLv.value_or(0), 0);
    }
    // The template must have a config row, as job and camp are read from it unchecked.
    const HeroCfg& hero = *ConfigManager::getHeroConfig(args.hero_tid);
    showBonuses(hero.type, hero.camp_type, bonuses);
}
