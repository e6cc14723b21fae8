/*
 * Asks for consent to a binding or a release, and shows in a second dialog what came of it.
 * PeachSwornTipsView serves both directions, told apart by the type in its args. A binding is
 * requested at once, while a release first plays its parting effect and is sent from deactive, so
 * closing early doesn't lose it. PeachSwornResultView sends nothing; it sets the values from its
 * args beside the hero's present ones.
 */
#include "package/swornhall/view/PeachSwornViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/common/Figures.h"
#include "package/common/GrowthRows.h"
#include "package/common/KnownKeys.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/view/PropHero.h"
#include "package/swornhall/SwornHallController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kBind{602220}, kRelease{602221}, kAlreadyReleasing{602284};
constexpr TextId kGains{602227}, kLosses{533216};
constexpr ParamId<std::vector<TextId>> kBindingRules{388}, kReleaseRules{389};

constexpr auto kParting = "E55011_QM";
constexpr std::string_view kFightIcon = "ui/hero/fight.png";
/// Below a rule's text.
constexpr double kRuleMargin = 5;

}  // namespace

void PeachSwornTipsView::bindAllEvents() {
    onClick("btn_ok", &PeachSwornTipsView::confirm);
    onClick("btn_cancel", &PeachSwornTipsView::cancel);
    onClick("btn_close", &PeachSwornTipsView::cancel);
    onClick("btn_look", &PeachSwornTipsView::look);
}

void PeachSwornTipsView::active(const PeachSwornTipsArgs& args) {
    _args = args;
    const Ref<HeroVo> hero = findHero(args.heroId), leader = findHero(args.leaderId);
    // Either id may no longer lead to a hero, and both heads are drawn without a further check.
    if (!hero || !leader) return close();
    find<Label>("lab_title")->setText(lang(isRelease() ? kRelease : kBind));
    find("img_bg")->setPicture(isRelease() ? "png/peach_unsworn_bg.png" : "png/peach_sworn_bg.png");
    PropHero::createHead(find("wt_hero"), *hero);
    PropHero::createHead(find("wt_leader"), *leader);
    // confirm hides the tie when a release begins, so it is shown again for the next opening.
    find("img_tie")->setVisible(true);
    find("btn_look")->setVisible(!isRelease());
    showRules();
}

void PeachSwornTipsView::showRules() {
    find<ListBox>("lb_rules")
        ->setItems(ConfigManager::getSystemParam(isRelease() ? kReleaseRules : kBindingRules),
                   [](Widget& row, TextId rule) {
                       const auto text = row.find<RichLabel>("rlab_rule");
                       text->setText(lang(rule));
                       // The height is read after the text is set, as it depends on the text: a
                       // rule 40 high gets a row of 45.
                       row.setHeight(text->getHeight() + kRuleMargin);
                   });
}

void PeachSwornTipsView::deactive() {
    // The dialog can close while the effect still plays, so the effect is taken down here too.
    Game().UIEffect.removeSpine(*find("wt_effect"), kParting);
    sendRelease();
}

void PeachSwornTipsView::confirm() {
    // The dialog stays open during the effect; a second press would start the effect over.
    if (_isReleasing) return;
    if (!isRelease()) {
        SwornHallController::get().reqPeachSwron(PeachSwornType::Sworn, getSeat());
        return close();
    }
    // Nothing is sent yet. The flag tells sendRelease that a confirmed release is waiting.
    _isReleasing = true;
    find("img_tie")->setVisible(false);
    Game()
        .UIEffect.addSpineRo(*find("wt_effect"), kParting)
        ->animation->registerOneLoopCompleteHandler(whileAlive([this] { close(); }));
}

void PeachSwornTipsView::sendRelease() {
    // Clearing the flag while reading it gives one request for one consent. A dialog closed
    // without consent finds it false and sends nothing.
    if (std::exchange(_isReleasing, false))
        SwornHallController::get().reqPeachSwron(PeachSwornType::UnSworn, getSeat());
}

void PeachSwornTipsView::cancel() {
    // A confirmed release can't be called back: the player gets a hint, and the effect runs on.
    if (_isReleasing) return TipsController::get().showTips(kAlreadyReleasing);
    close();
    // A cancelled binding goes back to the choice of a hero, with the same seat and hero. A
    // release was not started from there and just closes.
    if (!isRelease())
        Game().UI.openUI(UI::SwornSelectHeroView,
                         {.pos = _args.pos, .leaderId = _args.leaderId, .heroId = _args.heroId});
}

void PeachSwornTipsView::look() {
    SwornHallController::get().reqSwornHeroFight(getSeat());
    close();
    HeroController::get().openHeroView(
        {.id = _args.heroId, .isSwornPreview = true, .swornHeroId = _args.leaderId, .swronPos = _args.pos});
}

void PeachSwornResultView::active(const PeachSwornResultArgs& args) {
    const Ref<HeroVo> hero = findHero(args.heroId);
    if (!hero) return close();
    Game().UIEffect.addSpineRo(*find("wt_title"), args.isBinding ? "E55009_QM" : "E55010_QM");
    find<Label>("lab_caption")->setText(lang(args.isBinding ? kGains : kLosses));

    // The first value comes from the args, the second from the hero as he is now. The hero must
    // therefore be up to date before this dialog opens, or both columns would show the same.
    std::vector<GrowthValue> values{{toText(args.fight), toText(hero->getFight()), std::string(kFightIcon)}};
    for (const auto& [type, value] : knownAttrs(args.attrs))
        values.push_back(
            {fmt::format("{}: {}", getAttrName(type), HeroCalculate::getAttrStr(type, static_cast<double>(value))),
             hero->getAttrStr(type)});
    find("wt_gains")->setVisible(args.isBinding);
    find("wt_losses")->setVisible(!args.isBinding);
    showGrowth(find(args.isBinding ? "wt_gains" : "wt_losses"), values);
    find("wt_body")->restack();

    const Ref<Widget> stand = find("wt_figure");
    // addHeroModel adds to the stand, so without this a second opening would show two figures.
    stand->destroyChildren();
    addHeroModel(*stand, hero->getTid(), {.actions = {"show"}}, {hero->getFashionId(), hero->getFashionLv()});
}
