/*
 * Fills the popups around a holy: choosing the hero that unlocks it, confirming a reset, listing
 * its stages, explaining a step, and showing what an unlock or a growth has brought. Those given a
 * camp fetch its holy through requireHoly and read the attributes from its config tables. The
 * result views compare the holy's present level or stage with the one before, so they must be
 * opened after the model has taken the new values. Effects added on opening are remembered in
 * fields and removed on closing.
 */
#include "package/hero/bag/view/HeroHolyViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/GrowthRows.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/recycle/HeroRecycleEvents.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kChoose{12026}, kChosenCount{12755}, kTooMany{12754}, kNoHeroes{356};
constexpr TextId kReset{11216}, kAskToResetHoly{13492}, kAskToResetTotem{540114};
constexpr TextId kStageOf{13479}, kStageAttr{13480}, kSkillCaption{13481}, kSkillLine{13482};
constexpr TextId kStrengthensCamp{13489}, kLevel{58077}, kStage{58078};

constexpr int kStageSteps = HeroHolyVo::kStageSteps;

/// The screen cannot show a holy that the server has not sent.
Ref<HeroHolyVo> requireHoly(CAMP camp) {
    const Ref<HeroHolyVo> holy = HeroBagController::get().getModel().getHolies().getHolyVo(camp);
    // The callers use the holy and its config without further checks, so both are tested here.
    require(holy && holy->getCfg(), "camp {} has no holy", static_cast<int>(camp));
    return holy;
}

/// What all steps of the first stages give together.
AttrMap totalOfStages(const HeroHolyVo& holy, int stages) {
    AttrMap total;
    // Stages are counted from the first step: if a stage had ten steps, 2 stages would add up the
    // first 20 rows. A shorter table just ends the sum early.
    for (const HolyStepCfg& step : holy.getCfg()->holy_step | std::views::take(stages * kStageSteps))
        total.add(step.holy_att);
    return total;
}

}  // namespace

void HeroHolyUnlockChooseResView::active(const HeroHolyUnlockChooseResArgs& args) {
    _callback = args.callback;
    // False sorts before true, so heroes set apart come last; within each group the lowest level
    // comes first, then the lowest tid. A free hero of level 50 thus stands before one of level 1
    // that is set apart.
    const HeroList heroes = sortedBy(roster().getHeroListByStarCamp(args.star, args.camp), [](const Ref<HeroVo>& hero) {
        return std::tuple(hero->isSetApart(), hero->getLevel(), hero->getTid());
    });
    showEmptyNotice(*find("pgv1"), heroes.empty(), kNoHeroes);
    showHeroes({.heroes = heroes,
                .chosen = args.idList,
                .limit = args.num,
                .limitToast = kTooMany,
                .ties = {HeroTie::SwornSeat, HeroTie::Lock, HeroTie::LineUp}},
               {.confirm = kChoose, .count = kChosenCount});
}

void HeroHolyResetTipsView::addAllGlobalEventHandler() {
    // The popup also closes on this event, whether or not the player has confirmed.
    addGlobalEventHandler(Event::HERO_SACRIFICE_ACTION, &HeroHolyResetTipsView::close);
}

void HeroHolyResetTipsView::active(const HolyResetPreview& preview) {
    // The id and its kind are kept for onOk, which has no access to the preview.
    _id = preview.id;
    _isTotem = preview.isTotem;
    showReturns({.title = lang(kReset, ""),
                 .message = lang(_isTotem ? kAskToResetTotem : kAskToResetHoly),
                 .items = PropsController::createBaseItemVos(preview.awardList),
                 .okLabel = lang(kReset, "")});
}

void HeroHolyResetTipsView::onOk() {
    // The same id means a totem or a camp, depending on the flag, so the two must be stored
    // together.
    if (_isTotem)
        HeroCompanionController::get().reqTotemReset(_id);
    else
        HeroBagController::get().reqResetHolyStep(CAMP{_id});
    // Closes at once, without waiting for the server's answer.
    close();
}

void HeroHolyAttrListView::active(CAMP camp) {
    const Ref<HeroHolyVo> holy = requireHoly(camp);
    const int steps = static_cast<int>(holy->getCfg()->holy_step.size());
    // Rounds up so that an incomplete last stage still gets a row: with ten steps to a stage, 25
    // steps give (25 + 9) / 10 = 3 rows. The holy is captured by value, so it lives as long as the
    // callback does.
    find<List>("pgv_stages")->setRows((steps + kStageSteps - 1) / kStageSteps, [holy](Widget& row, int index) {
        const int stage = index + 1;
        // Marks the last completed stage. With ten steps to a stage, steps 10 to 19 mark stage 1,
        // and before step 10 no row is marked.
        const bool isCurrent = holy->getStep() / kStageSteps == stage;
        row.find<Label>("lab_stage")->setText(lang(kStageOf, holy->getName(), stage));
        row.find("img_current")->setVisible(isCurrent);
        // The sum runs from the first stage up to this one, so each row includes what the earlier
        // rows give.
        const AttrMap total = totalOfStages(*holy, stage);
        for (auto attr = total.begin(); const Ref<Label>& label : row.findNumbered<Label>("lab_attr")) {
            label->setVisible(attr != total.end());
            if (attr == total.end()) continue;
            label->setText(lang(kStageAttr, getAttrName(attr->type), setAttrPercentStr(attr->type, attr->value, true)));
            label->setTextColor(isCurrent ? ColorUtil::DARK_GREEN : ColorUtil::DARK_WHITE);
            ++attr;
        }
    });
}

void HeroHolySkillTipsView::active(const HeroHolySkillTipsArgs& args) {
    const Ref<HeroHolyVo> holy = requireHoly(args.camp);
    // Empties the card first, or opening the tip again would add to the old lines.
    _card.clear();
    const Ref<Widget> title = _card.add("item_title");
    // Any step other than the present one gets the icon of the next skill.
    title->find("img_icon")
        ->setPicture(args.step == holy->getStep() ? holy->getSkillIconPath() : holy->getNextSkillIconPath());
    title->find<Label>("lab_name")->setText(fmt::format("{}  Lv.{}", holy->getName(), args.step));
    title->find<Label>("lab_desc")->setText(lang(kSkillCaption));
    // Steps count from 1 and the table from 0, so step 1 reads index 0. If no row is found, the
    // card keeps only its title.
    if (const HolyStepCfg* step = tryAt(holy->getCfg()->holy_step, args.step - 1))
        for (const AttrValue& attr : step->holy_att)
            _card.addText(lang(kSkillLine, holy->getName(), getAttrName(attr.type), attrValueText(attr)));
    _card.fit();
}

void HeroHolyUnlockResultView::active(CAMP camp) {
    const Ref<HeroHolyVo> holy = requireHoly(camp);
    _title = addUITitleEffect2(*find("wt_title"), "E10012_QM");
    // Kept so that deactive removes the relic under the same name.
    _relic = HeroDefine::CAMP_RELIC(camp);
    Game().UIEffect.addSpineRo(*find("wt_relic"), _relic, {.action = "action1", .scale = 0.8});
    find<Label>("lab_name")->setText(holy->getName());
    find<Label>("lab_desc")->setText(lang(kStrengthensCamp, HeroDefine::CAMP_NAME(camp)));
    // A new holy starts with the attributes of level 1; if the table lacks that level, the text
    // stays empty.
    const HolyLevelCfg* first = findValue(holy->getCfg()->holy_lv, 1);
    const auto describe = [](const AttrValue& attr) {
        return fmt::format("{}   +{}", getAttrName(attr.type), attr.value);
    };
    find<RichLabel>("rlab_attrs")
        ->setText(UIUtil::setRichTextCenter(first ? join(mapped(first->holy_att, describe), "    ") : ""));
}

void HeroHolyUnlockResultView::deactive() {
    removeTitleEffect(_title);
    Game().UIEffect.removeSpine(*find("wt_relic"), _relic);
}

void HeroHolyUpLvResultView::active(CAMP camp) {
    const Ref<HeroHolyVo> holy = requireHoly(camp);
    _title = addUITitleEffect(*find("wt_title"), "E10006_QM");
    find<Label>("lab_name")->setText(holy->getName());
    // The holy already has its new level here: at level 8 the first row goes from 7 to 8.
    std::vector<GrowthValue> gains{{lang(kLevel, holy->getLv() - 1), lang(kLevel, holy->getLv())}};
    const auto& levels = holy->getCfg()->holy_lv;
    const HolyLevelCfg *const before = findValue(levels, holy->getLv() - 1), *const now =
                                                                                 findValue(levels, holy->getLv());
    // Old and new values are paired by position, so both levels must list their attributes in the
    // same order. Without an entry for the new level, only the level row is shown.
    for (std::size_t index = 0; now && index < now->holy_att.size(); ++index) {
        const AttrValue old = before ? atOr(before->holy_att, index, {}) : AttrValue{};
        const AttrValue& attr = now->holy_att[index];
        gains.push_back({fmt::format("{}     {}", getAttrName(attr.type), old.value), toText(attr.value)});
    }
    showGrowth(find("wt_gains"), gains);
}

void HeroHolyUpStepResultView::active(CAMP camp) {
    const Ref<HeroHolyVo> holy = requireHoly(camp);
    // Whole stages only: with ten steps to a stage, step 20 gives stage 2, and the sum of the
    // first 10 steps is set against that of the first 20.
    const int stage = holy->getStep() / kStageSteps;
    _title = addUITitleEffect2(*find("wt_title"), "E10046_QM");
    find<Label>("lab_name")->setText(holy->getName());
    std::vector<GrowthValue> gains{{lang(kStage, stage - 1), lang(kStage, stage)}};
    const AttrMap before = totalOfStages(*holy, stage - 1);
    // Walks the new totals, so an attribute that first appears in this stage gets its row too.
    for (const auto [type, value] : totalOfStages(*holy, stage))
        gains.push_back({fmt::format("{}     {}", getAttrName(type), setAttrPercentStr(type, before[type])),
                         setAttrPercentStr(type, value)});
    showGrowth(find("wt_gains"), gains);
}
