/*
 * Two screens about the hall's level. SwornLvInfoView shows the highest levels and lists the break
 * heroes, and SwornLvUpTipsView compares the present level with the next and asks for consent.
 * Both read the model once, in active(), and don't redraw by themselves. Consent pays the cost,
 * closes the screen and fires SwornHallBreak, so raising the level is left to whoever handles that
 * event.
 */
#include "package/swornhall/view/SwornLevelViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/LongPress.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/link/LinkController.h"
#include "package/props/view/PropHero.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornForecast.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

constexpr TextId kHighestOfAll{602215}, kHighestNow{602216}, kNoBreakHeroes{602287};
constexpr TextId kLevel{12052}, kHeroGains{602304};

/// The text names that many attributes.
constexpr std::size_t kNamedAttrs = 3;

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

// The text takes three names and then three values, so each name and its value share an index in
// two arrays. With two attributes the third name and value stay empty; a fourth attribute is
// ignored.
std::string heroGainsOf(const AttrValues& attrs) {
    std::array<std::string, kNamedAttrs> names, values;
    for (std::size_t index = 0; index < std::min(kNamedAttrs, attrs.size()); ++index) {
        names[index] = getAttrName(attrs[index].type);
        values[index] = HeroCalculate::getAttrStr(attrs[index].type, static_cast<double>(attrs[index].value));
    }
    return lang(kHeroGains, names[0], names[1], names[2], values[0], values[1], values[2]);
}

}  // namespace

void SwornLvInfoView::active() {
    const std::vector<BreakHero> heroes = getBreakHeroes();
    // The highest level counts the player's level bonus on top of all breaks: a total of 60 and a
    // bonus of 5 give 65, which getHeroShowLv() turns into the number shown.
    const int reachable = SwornHallDefine::getTotalBreakLv() + getPlayerLevelBonus();
    find<Label>("lab_highest")->setText(lang(kHighestOfAll, hall().getHeroShowLv(reachable)));
    find<Label>("lab_now")->setText(lang(kHighestNow, hall().getHeroShowLv(hall().getMaxLv())));
    find<Label>("lab_count")->setText(heroes.size());
    setItemsOrNotice(
        *find<List>("pgv_heroes"), heroes,
        [](Widget& cell, const BreakHero& hero) {
            PropHero::createHead(refOf(cell), hero.tid, {.star = hero.star, .lv = hero.lv});
            // Keeps only the id and looks the hero up when the press comes, so a hero who is gone
            // by then opens nothing.
            bindPress(refOf(cell), {.onLongPress = detached([id = hero.id] {
                                        if (const auto own = findHero(id)) HeroController::get().showMyHeroInfo(own);
                                    })});
        },
        kNoBreakHeroes);
}

void SwornLvUpTipsView::bindAllEvents() {
    onClick("btn_ok", &SwornLvUpTipsView::confirm);
    onClick("btn_cancel", &SwornLvUpTipsView::close);
}

void SwornLvUpTipsView::active() {
    const int level = hall().getSwornHallLv();
    const auto row = ConfigManager::getGatheringHallUpCfg(level);
    // Without a row there is no next step to show, and the lines below read from it.
    if (!row) return close();
    _cost->show(row->getCost(hall().getUpgradeExp()));
    find<Label>("lab_lvBefore")->setText(lang(kLevel, hall().getHeroShowLv(level)));
    find<Label>("lab_lvAfter")->setText(lang(kLevel, hall().getHeroShowLv(level + 1)));
    const SwornForecast fight = forecastNextLevel();
    find<Label>("lab_fightBefore")->setText(fight.before);
    find<Label>("lab_fightAfter")->setText(fight.after);

    const Ref<List> features = find<List>("pgv_features");
    features->setVisible(!row->function_unlock.empty());
    // The list is made as tall as its entries, so three unlocks of height 40 take 120. It must be
    // set before the restack at the end, which lays out the form by these sizes.
    features->setHeight(features->getItemSize().height * static_cast<double>(row->function_unlock.size()));
    features->setItems(row->function_unlock, [this](Widget& cell, const SwornLevelCfg::Unlock& feature) {
        cell.find<Label>("lab_name")->setText(lang(feature.name));
        onClick(cell.find("btn_go"), [this, link = feature.link_id] {
            // The link is copied into the handler, as the feature is only lent to this call.
            close();
            LinkController::get().openView(link);
        });
    });
    find("wt_attrs")->setVisible(!row->gathering_hero_att.empty());
    find<RichLabel>("rlab_attrs")->setText(heroGainsOf(row->gathering_hero_att));
    find("wt_form")->restack(Fit::Self);
}

void SwornLvUpTipsView::confirm() {
    // When payment fails the screen stays open and no event is fired.
    if (!_cost->pay()) return;
    close();
    fireGlobalEvent(Event::SwornHallBreak);
}
