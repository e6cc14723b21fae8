/*
 * Builds the card of one gem from the top down: head, attributes, description and then the
 * buttons. The buttons depend on the hero, the preview flag and the button type in the arguments.
 * What needs the server or another screen goes to a controller or the UI, and the card itself
 * changes no data.
 */
#include "package/forge/view/GemTipsView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrRows.h"
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeEvents.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/Roster.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/HeroExclusiveScreens.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/link/LinkController.h"
#include "package/props/PropsController.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kGem{533205}, kAttrs{12807};
constexpr TextId kForge{12784}, kDecompose{12782}, kInlay{533240}, kTakeOff{12766}, kReplace{12785}, kRecast{602318};
/// Around the icon, name and number of each gain.
constexpr TextId kAskToDecompose{533209}, kAskToDecomposeForTwo{533210};
constexpr TextId kOnlyPreview{602241};

// What the question shows of one item: the count comes from the gain, the icon and name from the
// item's table row.
struct Gain {
    std::string icon, name;
    Amount num = 0;

    explicit Gain(const ItemCount& item) : num(item.num) {
        const auto row = ConfigManager::getItemConfig(item.tid);
        icon = PathUtil::getItemIconPath(row->icon);
        name = row->name;
    }
};

// The texts have places for one or two gains, so a third would not be named. askToDecompose turns
// away an empty list beforehand, which is why there is a first gain to read.
std::string getQuestion(const ItemCounts& gains) {
    const Gain first(at(gains, 0));
    if (gains.size() == 1) return lang(kAskToDecompose, first.icon, first.name, first.num);
    const Gain second(gains[1]);
    return lang(kAskToDecomposeForTwo, first.icon, first.name, first.num, second.icon, second.name, second.num);
}

}  // namespace

// The arguments, gem and hero are stored first, because the steps that add sections read them from
// the fields. A gem that the bag does not hold under this id is built from its template instead,
// so the sections below can use _gem either way.
void GemTipsView::active(const GemTipsArgs& args) {
    _args = args;
    _gem = BagController::get().getModel().getBagItemVoById(args.id);
    if (!_gem) _gem = PropsController::createBaseItemVo({args.tid});
    _hero = findHero(args.heroId);

    _card.clear();
    addHead(_gem)->find<Label>("lab_type")->setText(lang(kGem));
    addAttrs();
    _card.addLine();
    addDescription(*_gem);
    // This test comes first, so a preview or a peach sworn hero gets the recast button whatever
    // btnType says, even with None.
    if (args.isSwornPreview || (_hero && _hero->isPeachSwornHero()))
        addSwornButton();
    else if (args.btnType != GemTipsButtons::None)
        addActions();
    _card.fit();
}

void GemTipsView::addAttrs() {
    const auto row = ConfigManager::getGemEquipCfg(_gem->getTID());
    // A gem without attributes gets no section at all, rather than a title with nothing under it.
    if (!row || row->attr.empty()) return;
    const Ref<Widget> section = _card.add("item_attrs");
    section->find<Label>("lab_title")->setText(lang(kAttrs));
    showAttrSlots(*section->find("wt_attrs"), row->attr, [](const AttrValue& attr) {
        return HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value));
    });
    section->restack(Fit::Self);
}

void GemTipsView::addActions() {
    // The detached handlers copy the ids that they need and never touch the card, so they do not
    // depend on its life. Only the decompose handler uses the card, and it is therefore bound with
    // whileAlive.
    const CardButton forge{lang(kForge), detached([] { fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Gem); })};
    if (_args.btnType == GemTipsButtons::Inlaid) {
        const auto takeOff = [hero = _args.heroId, pos = _args.pos] {
            // The empty gem id is what makes this request take the gem off.
            HeroExclusiveController::get().reqSetExclusiveGem(hero, pos, {});
        };
        const auto replace = [hero = _args.heroId, pos = _args.pos] {
            Game().UI.openUI(UI::ExclusiveGemView, {hero, pos});
        };
        return addButtons({forge, {lang(kTakeOff), detached(takeOff)}, {lang(kReplace), detached(replace)}});
    }
    const auto inlay = [link = _gem->getLinkID()] { LinkController::get().openView(link); };
    addButtons({forge,
                {.label = lang(kDecompose), .onPress = whileAlive([this] { askToDecompose(); }), .keepsCard = true},
                {lang(kInlay), detached(inlay)}});
}

void GemTipsView::askToDecompose() {
    const auto row = ConfigManager::getGemEquipCfg(_args.tid);
    if (!row || row->decompose.empty()) return;
    // The id is copied when the question opens, so the answer applies to the gem that was asked
    // about. The card may have closed in the meantime, hence the test before closing it.
    TipsController::get().openCustomTipsMessageView(getQuestion(row->decompose), bind([this, id = _args.id] {
                                                        ForgeController::get().reqGemDecompose(id);
                                                        if (isActive()) close();
                                                    }));
}

void GemTipsView::addSwornButton() {
    const Ref<Widget> section = _card.add("item_sworn");
    section->find<Button>("btn_recast")->setText(lang(kRecast));
    onClick(section->find("btn_recast"), [this] {
        // A preview only explains itself and leaves the card open; otherwise the recast screen
        // replaces the card.
        if (_args.isSwornPreview) return TipsController::get().showTips(kOnlyPreview);
        Game().UI.openUI(UI::PeachHeroRefrshEquipView, {_hero, _args.pos});
        close();
    });
}
