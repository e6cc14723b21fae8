#include "package/seerplace/view/SeerSummonPage.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Figures.h"
#include "package/seerplace/SeerPlaceController.h"
#include "package/seerplace/SeerPlaceParams.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kChooseCard{11500}, kSummon{11501}, kSummoning{11512}, kGreeting{11514}, kNoCard{11515};
constexpr auto kSeer = "E24110_QM", kBurst = "E24111_QM", kChosenGlow = "E24112_QM";
constexpr double kRise = 20;

}  // namespace

void SeerSummonPage::setUp() {
    _price = CostSlot::create(std::vector{find("wt_price")},
                              {.onTap = {}, .text = [](Amount, Amount needed) { return lang(kSummon, needed); }});
    for (int card = 1; const Ref<Widget>& widget : _cards) {
        _places.push_back(widget->getPosition());
        onClick(widget, [this, card] {
            if (!_isSummoning && !_isOneMore) choose(card);
        });
        onClick(widget->find("img_seek"), [this, card] {
            if (!_isOneMore) SeerPlaceController::get().openSeerRewardPreview(card);
        });
        ++card;
    }
    onClick("btn_callHero", [this] { summon(true); });
}

void SeerSummonPage::reset() {
    clear();
    if (_chosen != 0) raise(_chosen, false);
    _chosen = _lastSummoned = 0;
    _isSummoning = false;
    find("wt_speech")->setVisible(false);
    showButton();
}

void SeerSummonPage::clear() {
    if (_seer) std::exchange(_seer, nullptr)->destroy();
    if (_burst) std::exchange(_burst, nullptr)->destroy();
}

void SeerSummonPage::show() {
    if (!_seer) greet();
}

void SeerSummonPage::greet() {
    const Ref<Widget> stand = find("wt_seer");
    _seer = addSpineToNode(*stand, kSeer, {.position = {stand->getWidth() / 2, 0}});
    _seer->play(false);
    _seer->registerOneLoopCompleteHandler(whileAlive([this] {
        find<RichLabel>("rlab_speech")->setText(lang(kGreeting));
        find("wt_speech")->setVisible(true);
    }));
}

void SeerSummonPage::choose(int card) {
    if (card == _chosen) return;
    if (_chosen != 0) raise(_chosen, false);
    _chosen = card;
    raise(card, true);
    showButton();
}

void SeerSummonPage::raise(int card, bool isChosen) {
    Widget& widget = *at(_cards, card - 1);
    widget.setPosition(at(_places, card - 1) + Vec2(0, isChosen ? kRise : 0));
    if (isChosen)
        Game().UIEffect.addSpineRo(widget, kChosenGlow, {.loop = true});
    else
        Game().UIEffect.removeSpine(widget, kChosenGlow);
}

void SeerSummonPage::showButton() {
    find<Label>("lab_noCard")->setText(lang(kNoCard));
    find("lab_noCard")->setVisible(_chosen == 0);
    _price->show(ConfigManager::getSystemParam(SeerPlaceParams::kSummonCost));
    find("wt_price")->setVisible(_chosen != 0);
}

bool SeerSummonPage::summon(bool isAnimated) {
    if (_chosen == 0) return TipsController::get().showTips(kChooseCard), false;
    if (!_price->pay()) return false;
    if (_isSummoning) return TipsController::get().showTips(kSummoning), false;
    if (!isAnimated) return send(), true;

    _isSummoning = true;
    Widget& card = *at(_cards, _chosen - 1);
    _burst = addSpineToNode(card, kBurst, {.position = card.getSize().center()});
    _burst->play(false);
    _burst->registerOneLoopCompleteHandler(whileAlive([this] {
        std::exchange(_burst, nullptr)->destroy();
        _isSummoning = false;
        send();
    }));
    return true;
}

void SeerSummonPage::send() {
    _lastSummoned = _chosen;
    SeerPlaceController::get().reqSeerSummon(_chosen);
}

void SeerSummonPage::summonOnceMore() {
    if (_lastSummoned != 0 && _chosen != 0) choose(_lastSummoned);
    if (summon(false)) _isOneMore = true;
}
