/*
 * Three windows for talents: one learns a talent, one raises or forgets it, and one lists those of
 * a level. The first two store the hero and the slot in active, check the cost on a tap and send
 * the request through the controller. Their cost slots are created in bindAllEvents, which
 * therefore has to run before active. In the learning window, choose moves the selection and
 * brings list, panel and cost into line with it.
 */
#include "package/hero/detail/view/HeroTalentViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CostLine.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/HelpButton.h"
#include "package/common/KnownKeys.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/detail/view/TalentCell.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kAffordable{12735}, kRecommended{12736};
constexpr TextId kRaise{13488}, kTopLevel{12759}, kNothingAbove{58084}, kAskToForget{12772};
constexpr TextId kListHelp{12788};
constexpr std::array kLevelNames{TextId{51}, TextId{52}, TextId{53}, TextId{54}};

constexpr int kForgetIconSize = 39;
/// What catalogues of skills call a talent.
constexpr int kTalentClass = 1;

// Compares the skill's group, not its id. A job without a row recommends nothing.
bool isRecommended(int talentId, JOB job) {
    const auto row = ConfigManager::getTalentRecommendCfg(static_cast<int>(job));
    return row && contains(row->skill_group, HeroSkillVo(talentId).getGroup());
}

/// The first entries of a cost or a return are those that count.
ItemCounts firstEntries(ItemCounts items, std::size_t count) {
    // The minimum matters because resize would otherwise lengthen the list with blank entries: one
    // item and a count of 2 stay one item.
    items.resize(std::min(items.size(), count));
    return items;
}

/// Its items are counted one by one, and a tap tells what they are.
CostSlotOptions talentCost(ShortEntry shortEntry) {
    // Holding 3 of 5 reads "3/5".
    return {.shortEntry = shortEntry, .onTap = detached(&openTipsOf), .text = [](Amount held, Amount needed) {
                return fmt::format("{}/{}", held, needed);
            }};
}

}  // namespace

void HeroGetTalentView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), talentCost(ShortEntry::First));
    onClick("btn_learn", [this] {
        // If the cost is not met, the window stays open and nothing is sent.
        if (!_cost->pay()) return;
        close();
        HeroDetailController::get().CSHeroTalentActive(_args.hero_id, _args.pos, _chosen);
    });
}

void HeroGetTalentView::active(const HeroTalentSlotArgs& args) {
    _args = args;
    const Ref<HeroVo> hero = findHero(args.hero_id);
    if (!hero) return close();
    const std::vector<Candidate> candidates = getCandidates(hero->getJob());
    // Clears the choice of an earlier opening before the cells are filled, since they compare
    // themselves with it.
    _chosen = 0;
    _candidates->setItems(
        candidates, [this](Widget& cell, const Candidate& candidate) { fillCandidate(cell, candidate); },
        ScrollPosition::Reset);
    // With no candidates nothing is chosen, and the panel and the cost are left as they are.
    if (!candidates.empty()) choose(candidates.front().talentId);
}

std::vector<HeroGetTalentView::Candidate> HeroGetTalentView::getCandidates(JOB job) const {
    std::vector<Candidate> candidates = mapped(HeroCalculate::getTalentIdList(1), [job](int id) {
        // Cut to one entry just as in choose, so the badge agrees with the cost that is shown.
        const ItemCounts cost = firstEntries(HeroCalculate::getTalentCfg(id)->cost, 1);
        return Candidate{id, isCostHeld(cost, Holdings::count), isRecommended(id, job)};
    });
    // False sorts before true, so what can be paid for leads, even over a recommended talent that
    // cannot. The id comes last and settles ties.
    sortBy(candidates, [](const Candidate& candidate) {
        return std::tuple(!candidate.isAffordable, !candidate.isRecommended,
                          !HeroSkillVo(candidate.talentId).getIsNatureSkill(), candidate.talentId);
    });
    return candidates;
}

void HeroGetTalentView::fillCandidate(Widget& cell, const Candidate& candidate) {
    showTalentCell(cell, candidate.talentId);
    cell.find("img_rare")->setVisible(false);
    cell.find("img_select")->setVisible(candidate.talentId == _chosen);
    const Ref<Label> badge = cell.find<Label>("lab_badge");
    badge->setVisible(candidate.isAffordable || candidate.isRecommended);
    // If both apply, being affordable wins. Text and picture test the same flag and so stay
    // together.
    badge->setText(lang(candidate.isAffordable ? kAffordable : kRecommended));
    badge->setPicture(candidate.isAffordable ? "common_30015.png" : "common_30016.png");
    // The id is copied, since the candidate is only a reference that belongs to the filling of
    // this cell.
    onClick(cell, [this, id = candidate.talentId] { choose(id); });
}

void HeroGetTalentView::choose(int talentId) {
    // Set before the refresh, because the cells read it to place the selection mark.
    _chosen = talentId;
    _candidates->refreshItems();
    showTalentPanel(*find("wt_talent"), talentId);
    _cost->show(firstEntries(HeroCalculate::getTalentCfg(talentId)->cost, 1));
}

void HeroUpTalentView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), talentCost(ShortEntry::Last));
    onClick("btn_up", [this] {
        if (!_cost->pay()) return;
        close();
        // Sends the id of the present talent, not of the one it turns into.
        HeroDetailController::get().CSHeroTalentUpgrade(_args.hero_id, _args.pos, _talent.key());
    });
    onClick("btn_forget", &HeroUpTalentView::askToForget);
}

void HeroUpTalentView::addAllGlobalEventHandler() {
    // An update of hero data closes the window, so it does not go on showing a talent and a cost
    // read earlier.
    addGlobalEventHandler(Event::HERO_INFO_UPDATE, &HeroUpTalentView::close);
}

void HeroUpTalentView::active(const HeroTalentSlotArgs& args) {
    _args = args;
    const Ref<HeroVo> hero = findHero(args.hero_id);
    // Past this line the slot holds a known talent, and the code below relies on its row.
    if (!hero || !isKnownSkill(hero->getTalentId(args.pos))) return close();
    _talent = HeroCalculate::getTalentCfg(hero->getTalentId(args.pos));
    showTalentPanel(*find("wt_talent1"), _talent.key());

    const int nextId = HeroSkillVo(_talent.key()).getNextSkillId();
    // No row for the next id means that the talent is at its top. This one test picks between cost
    // and returns, and sets the title.
    const auto next = HeroCalculate::getTalentCfg(nextId);
    find("wt_cost")->setVisible(static_cast<bool>(next));
    find("wt_returns")->setVisible(!next);
    // The limit is read from the present talent's row. With a limit of 10, star 9 shows the
    // picture and star 10 the button, while a talent at its top shows neither.
    find("btn_up")->setVisible(next && hero->getStar() >= _talent->limit_hero_star);
    find("img_limit")->setVisible(next && hero->getStar() < _talent->limit_hero_star);
    find<Label>("lab_title")->setText(lang(next ? kRaise : kTopLevel));
    if (next) {
        showTalentPanel(*find("wt_talent2"), nextId);
        _cost->show(firstEntries(next->cost, 2));
    } else {
        // The second panel is first filled with the same talent, then its name and description are
        // replaced, so these lines have to stay in this order.
        showTalentPanel(*find("wt_talent2"), _talent.key());
        find("wt_talent2")->find<Label>("lab_name")->setText(lang(kNothingAbove));
        find("wt_talent2")->find<RichLabel>("rlab_des")->setText("");
        showReturns();
    }
    find("wt_buttons")->restack();
}

void HeroUpTalentView::showReturns() {
    // The index advances for hidden places too. Returns beyond the number of places in the layout
    // are not shown.
    for (std::size_t index = 0; const Ref<Widget>& place : findNumbered("wt_return")) {
        const ItemCount* item = tryAt(_talent->forget, index++);
        place->setVisible(item);
        if (!item) continue;
        PropItem::createItem(place->find("wt_prop"), *item, {.fit = true});
        place->find<Label>("lab_name")->setText(ConfigManager::getItemConfig(item->tid)->name);
    }
    find("wt_returns")->restack();
}

void HeroUpTalentView::askToForget() {
    // An empty list gives a default item, because front needs at least one entry. The question
    // names only the first return, even if showReturns lists more.
    const ItemCount price = _talent->forget_cost.empty() ? ItemCount{} : _talent->forget_cost.front();
    const ItemCount returned = _talent->forget.empty() ? ItemCount{} : _talent->forget.front();
    // The request goes out from this callback alone, so the button by itself forgets nothing.
    const auto forget = [this] {
        HeroDetailController::get().CSHeroTalentForget(_args.hero_id, _args.pos, _talent.key());
        close();
    };
    askForDiamonds(price.num, whileAlive(forget),
                   {.question = lang(kAskToForget, itemIconMarkup(price.tid, kForgetIconSize), price.num,
                                     itemIconMarkup(returned.tid, kForgetIconSize), returned.num)});
}

void HeroTalentListView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kListHelp);
}

void HeroTalentListView::active() {
    // Tabs count from 0 and levels from 1, so the four titles lead to levels 1 to 4.
    _tabs->show({.titles = mapped(kLevelNames, [](TextId name) { return lang(name); }),
                 .onChosen = whileAlive([this](int tab) { showLevel(tab + 1); })});
}

void HeroTalentListView::showLevel(int level) {
    // Filled in the order of the table, which is also the order on screen.
    std::vector<int> talents;
    for (const auto row : ConfigManager::getHeroSkillConfig())
        if (row->level == level && row->type == 0 && row->class_ == kTalentClass) talents.push_back(row.key());
    _talents->setItems(
        talents,
        [this](Widget& cell, int talentId) {
            showTalentCell(cell, talentId);
            // No hero is passed here, so the tip has nobody whose needs it could name.
            onClick(cell, [talentId] { HeroController::get().openHeroSkillTipsView(talentId); });
        },
        ScrollPosition::Reset);
}
