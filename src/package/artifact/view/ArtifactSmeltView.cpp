/*
 * Smelts a material into spirit and plays the result out in stages. addMaterial takes the fusion
 * that the rules offer, smelt requests it, and the answer starts burst, whose end starts shine and
 * countUp side by side. The end of shine clears the choice and lifts _isSmelting, which until then
 * makes addMaterial and smelt ignore clicks.
 */
#include "package/artifact/view/ArtifactSmeltView.h"

#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/common/Figures.h"
#include "package/common/Holdings.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNothingToSmelt{603240}, kAddFirst{603241};
constexpr auto kBurst = "E55018_QM", kLight = "E55019_QM";
// Ten steps at a tenth of a second make the count run for about one second.
constexpr int kCountSteps = 10;
constexpr double kCountInterval = 0.1;

Ref<SpineAnimationRo> play(Widget& area, const char* animation) {
    const auto effect = addSpineToNode(area, animation, {.position = {area.getWidth() / 2, 0}});
    effect->playCustom(SpineAnimationRo::ActionName::action_1);
    return effect;
}

// Does nothing on null, so it can be called before every new effect and again on closing.
void end(Ref<SpineAnimationRo>& effect) {
    if (effect) std::exchange(effect, nullptr)->destroy();
}

}  // namespace

void ArtifactSmeltView::bindAllEvents() {
    onClick("btn_add", &ArtifactSmeltView::addMaterial);
    onClick("btn_smelt", &ArtifactSmeltView::smelt);
}

void ArtifactSmeltView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ArtifactMagicSmelt, &ArtifactSmeltView::onSmelted);
}

void ArtifactSmeltView::setUp() {
    find("lab_title")->setPicture(PathUtil::getPngPath("txt_cn_action_artifact_smelt"));
    PropItem::createItem(find("wt_spiritIcon"), ItemCount{ITEM_TID::ArtifactSpirit, 1},
                         {.isShowNum = false, .fit = true})
        .removeItemColorBg();
}

// Drops the choice and the lock of an earlier opening, since closing stops the effects whose end
// would have cleared them.
void ArtifactSmeltView::active() {
    _isSmelting = false;
    _chosen.reset();
    showChosen();
    showSpirit(Holdings::count(ITEM_TID::ArtifactSpirit));
}

void ArtifactSmeltView::deactive() {
    end(_burst);
    end(_light);
}

void ArtifactSmeltView::addMaterial() {
    if (_isSmelting) return;
    // The rules choose the material by asking for the held counts. If they find none, a tip is
    // shown and an earlier choice stays.
    const auto fusion = ArtifactRules::getFusion(Holdings::count);
    if (!fusion) return TipsController::get().showTips(kNothingToSmelt);
    _chosen = fusion;
    showChosen();
}

void ArtifactSmeltView::smelt() {
    if (_isSmelting) return;
    if (!_chosen) return TipsController::get().showTips(kAddFirst);
    _isSmelting = true;
    // Read before the request goes out, because the count on screen has to start from what was
    // held before the smelting.
    _spiritBefore = Holdings::count(ITEM_TID::ArtifactSpirit);
    ArtifactController::get().reqArtifactMagicSmelt(_chosen->material.tid, _chosen->material.num);
}

void ArtifactSmeltView::onSmelted(const ItemCounts& products) {
    // Only the first product feeds the running count, and an empty answer counts as 0.
    _spiritWon = products.empty() ? 0 : products.front().num;
    burst();
}

void ArtifactSmeltView::burst() {
    end(_burst);
    _burst = play(*find("img_boom"), kBurst);
    // The finished burst is removed before the light and the count start together; neither waits
    // for the other.
    _burst->registerOneLoopCompleteHandler(whileAlive([this] {
        end(_burst);
        shine();
        countUp();
    }));
}

void ArtifactSmeltView::shine() {
    end(_light);
    _light = play(*find("img_light"), kLight);
    _light->registerOneLoopCompleteHandler(whileAlive([this] {
        end(_light);
        _chosen.reset();
        showChosen();
        _isSmelting = false;
    }));
}

void ArtifactSmeltView::countUp() {
    killTimer(_count);
    _count = setTimer(kCountInterval, [this, step = 0]() mutable {
        // With 200 before and 50 won, step 3 shows 215 and step 10 shows 250. Step 11 stops the
        // timer and shows the held count itself, which corrects any difference from the running
        // figure.
        if (++step <= kCountSteps) return showSpirit(_spiritBefore + _spiritWon * step / kCountSteps);
        killTimer(std::exchange(_count, 0));
        showSpirit(Holdings::count(ITEM_TID::ArtifactSpirit));
    });
}

void ArtifactSmeltView::showChosen() {
    // Clears the holder first, so a null item leaves it empty and a new one replaces the old icon.
    const auto show = [](const Ref<Widget>& holder, const ItemCount* item) {
        PropCell::clear(holder);
        if (item) PropItem::createItem(holder, *item, {.fit = true});
    };
    show(find("wt_material"), _chosen ? &_chosen->material : nullptr);
    show(find("wt_product"), _chosen ? &_chosen->product : nullptr);
}

void ArtifactSmeltView::showSpirit(Amount count) {
    find<Label>("lab_spirit")->setText(count);
}
