/*
 * Forges up to five runes into another one and shows the smelt value beside it. The chosen runes
 * select a rule through `getRule()`, from which `redraw()` takes target, chance, level and cost,
 * and against which `forgeRunes()` checks before sending. The smelt bar and the refine button do
 * not depend on the choice; each has its own refresh, called on opening and by its own event.
 */
#include "package/forge/view/ForgeRuneView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/BagEvents.h"
#include "package/bag/model/BagModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/FuncOpenState.h"
#include "package/common/HelpButton.h"
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeEvents.h"
#include "package/forge/model/ForgeCompounds.h"
#include "package/forge/model/ForgeModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/KingData.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/rune/RuneController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kRunesNeeded{12708}, kChance{12709}, kLevelNeeded{12710};
constexpr TextId kTooFewRunes{12711}, kNoRuneChosen{12712}, kNoRunes{12786};
constexpr TextId kHelp{12720};

constexpr int kMostRunes = 5;
// No time is given here, so the default wait of `ForgeWork`, 1.5 seconds, applies.
constexpr ForgeWork kForging{.effect = "E24141_QM"};
constexpr auto kSmeltHead = "E10029_QM", kSmeltFull = "E25104_QM", kRefineGlow = "E10028_QM";

const ForgeModel& model() {
    return ForgeController::get().getModel();
}

int fewestRunes() {
    return ConfigManager::getSystemParam(kFewestRunes);
}

}  // namespace

void ForgeRuneView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("btn_skills", [] { HeroDetailController::get().openTalentListView(); });
    onClick("btn_smelt", [] { Game().UI.openUI(UI::ForgeSmeltAwardView); });
    // At most `kMostRunes` runes are picked; if none can be, `choose()` shows the toast and leaves
    // the present choice alone.
    onClick("btn_addAll", [this] { choose(ForgeRules::pickRunes(model().getRuneItemList(), kMostRunes), kNoRunes); });
    onClick("btn_forge", &ForgeRuneView::forgeRunes);
    onClick("btn_refine", [] {
        if (FuncOpenController::get().isFuncOpen(Func_ID_RuneRefine, true))
            RuneController::get().openRuneRefineView(nullptr);
    });
}

void ForgeRuneView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::FORGE_SMELT_UPDATE, &ForgeRuneView::refreshSmelt);
    addGlobalEventHandler(Event::Update_Func_Info, &ForgeRuneView::updateRefineBtnState);
    addGlobalEventHandler(Event::bagUpdate, &ForgeRuneView::onBagUpdate);
}

void ForgeRuneView::active() {
    refreshSmelt();
    redraw();
    updateRefineBtnState();
}

// Any updated item of type SPECIAL redraws the page, since a chosen rune may have left the bag and
// the rule hangs on the first one.
void ForgeRuneView::onBagUpdate(const BagChange& change) {
    const auto isRune = [](const auto& entry) {
        return ConfigManager::getItemConfig(entry.second.tid)->type == ITEM_TYPE::SPECIAL;
    };
    if (std::ranges::any_of(change.updateList, isRune)) redraw();
}

// The rule follows from the quality of the first rune and the number chosen, which is raised to
// the minimum so that a target can be shown from the first rune on. With a minimum of 3, one or
// two runes look up the rule for 3, and four look up the rule for 4.
ConfigRow<ForgeRuneCfg> ForgeRuneView::getRule() const {
    const std::vector<ItemId>& chosen = getChosen();
    const Ref<ItemVo> first =
        chosen.empty() ? nullptr : BagController::get().getModel().getBagItemVoById(chosen.front());
    if (!first) return {};
    return model().getForgeRuneCfg(first->getQuality(), std::max(fewestRunes(), static_cast<int>(chosen.size())));
}

void ForgeRuneView::redraw() {
    showSlots();
    const auto rule = getRule();
    showTarget(rule ? rule->target.value : 0);
    find("wt_conditions")->setVisible(static_cast<bool>(rule));
    find("lab_hint")->setVisible(!rule);
    if (!rule) return;

    // With too few runes the rule is the one for the minimum, so `num` is above the number chosen
    // and the page tells how many are needed instead of a chance.
    const bool isEnough = std::ssize(getChosen()) >= rule->num;
    const bool isLevelReached = KingData::get().getLevel() >= rule->level_limit;
    // The rate is stored in hundredths of the number shown: 2550 becomes 25.5.
    find<RichLabel>("rlab_chance")
        ->setText(isEnough ? lang(kChance, rule->rate / 100.0) : lang(kRunesNeeded, rule->num));
    find<RichLabel>("rlab_level")->setText(isLevelReached ? "" : lang(kLevelNeeded, rule->level_limit));
    _cost->show({Holdings::kCoinTid, rule->cost});
    // The price appears only once number and level are both met; until then the texts above name
    // what is lacking.
    find("wt_cost")->setVisible(isEnough && isLevelReached);
}

void ForgeRuneView::forgeRunes() {
    if (isForging()) return;
    const auto tell = [](TextId text, const auto&... args) { TipsController::get().showTips(text, args...); };
    if (getChosen().empty()) return tell(kNoRuneChosen);
    const auto rule = getRule();
    if (!rule) return;
    // This needs a check of its own: `getRule()` raises the number to the minimum, so a rule is
    // found even for a single rune.
    if (std::ssize(getChosen()) < fewestRunes()) return tell(kTooFewRunes, fewestRunes());
    if (KingData::get().getLevel() < rule->level_limit) return tell(kLevelNeeded, rule->level_limit);
    if (Holdings::count(Holdings::kCoinTid) < rule->cost) return tell(CommonText::kNotEnoughCoins);
    // The request holds its own copy of the ids. It therefore sends the runes that were chosen at
    // the press, whatever happens to the choice during the animation.
    forgeChosen(kForging, detached([runes = getChosen()] { ForgeController::get().reqForgeRune(runes); }));
}

void ForgeRuneView::refreshSmelt() {
    const Amount smelt = model().getSmelt(), needed = ConfigManager::getSystemParam(kSmeltAward).num;
    find<Label>("lab_smelt")->setText(smelt);
    const auto bar = find<ProgressBar>("pb_smelt");
    // The bar is capped while the label is not: 120 of 100 fills the bar and still reads 120.
    bar->setProgress(static_cast<double>(std::min(smelt, needed)), static_cast<double>(needed));

    const Ref<Widget> head = find("wt_smeltHead"), button = find("btn_smelt");
    // Puts the head at the end of the filled part, so the progress has to be set first. A bar 300
    // wide at a ratio of 0.4 places it at 120.
    head->setPositionX(bar->getWidth() * bar->getRatio());
    // At 0 there is no filled part to lead, so the effect is taken away.
    if (bar->getRatio() > 0)
        Game().UIEffect.addSpineRo(*head, kSmeltHead, {.action = "action1", .loop = true});
    else
        Game().UIEffect.removeSpine(*head, kSmeltHead);
    // The same comparison decides in the award popup whether the award can be claimed, so the two
    // must change together.
    if (smelt >= needed)
        Game().UIEffect.addSpineRo(*button, kSmeltFull, {.loop = true});
    else
        Game().UIEffect.removeSpine(*button, kSmeltFull);
}

void ForgeRuneView::updateRefineBtnState() {
    const Ref<Widget> button = find("btn_refine");
    // Both must hold: the function is still closed, and its configuration asks for a grey display.
    // The glow is removed only then.
    const bool isGrey = !FuncOpenController::get().isFuncOpen(Func_ID_RuneRefine) &&
                        ConfigManager::getModuleOpenCfg(Func_ID_RuneRefine)->open_display == FuncOpenDisplay::Grey;
    if (isGrey)
        Game().UIEffect.removeSpine(*button, kRefineGlow);
    else
        Game().UIEffect.addSpineRo(*button, kRefineGlow, {.action = "action1", .loop = true});
    updateFuncOpenState2(*button, Func_ID_RuneRefine, false);
}
