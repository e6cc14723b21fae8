#include "package/forge/view/GemTipsView.h"

#include "core/mvc/NotBuiltScreen.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrRows.h"
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeEvents.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/HeroExclusiveScreens.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/link/LinkController.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kGem{533205}, kAttrs{12807};
constexpr TextId kForge{12784}, kDecompose{12782}, kInlay{533240}, kTakeOff{12766}, kReplace{12785}, kRecast{602318};
/// Around the icon, name and number of each gain.
constexpr TextId kAskToDecompose{533209}, kAskToDecomposeForTwo{533210};
constexpr TextId kOnlyPreview{602241};

struct GainTexts {
    std::string icon, name;
    Amount num = 0;
};

GainTexts describe(const ItemCount& gain) {
    const auto item = ConfigManager::getItemConfig(gain.tid);
    return {PathUtil::getItemIconPath(item->icon), item->name, gain.num};
}

std::string askToDecompose(const ItemCounts& gains) {
    const GainTexts first = describe(at(gains, 0));
    if (gains.size() == 1) return lang(kAskToDecompose, first.icon, first.name, first.num);
    const GainTexts second = describe(gains[1]);
    return lang(kAskToDecomposeForTwo, first.icon, first.name, first.num, second.icon, second.name, second.num);
}

}  // namespace

void GemTipsView::active(const GemTipsArgs& args) {
    _args = args;
    _gem = BagController::get().getModel().getBagItemVoById(args.id);
    if (!_gem) _gem = PropsController::createBaseItemVo({args.tid});
    _hero = HeroController::get().getModel().getHeroById(args.heroId);

    _card.clear();
    addHead();
    addAttrs();
    _card.addText(_gem->getDes());
    if (args.isSwornPreview || (_hero && _hero->isPeachSwornHero()))
        addSwornButton();
    else if (args.btnType != GemTipsButtons::None)
        addButtons();
    _card.fit();
}

void GemTipsView::addHead() {
    const int quality = std::min(_gem->getColor(), ITEM_COLOR_TYPE::RED);
    const Ref<Widget> head = _card.add("item_head");
    head->find("img_banner")->setPicture(fmt::format("tips_{}.png", quality));
    PropItem::createItem(head->find("wt_icon"), _gem, {.isShowTips = false, .isShowNum = false, .fit = true});
    head->find<Label>("lab_name")->setText(_gem->getName());
    head->find<Label>("lab_name")->setTextColor(DARK_ITEM_COLOR_TEXT[quality]);
    head->find<Label>("lab_type")->setText(lang(kGem));
}

void GemTipsView::addAttrs() {
    const auto row = ConfigManager::getGemEquipCfg(_gem->getTID());
    if (!row || row->attr.empty()) return;
    const Ref<Widget> section = _card.add("item_attrs");
    section->find<Label>("lab_title")->setText(lang(kAttrs));
    showAttrSlots(*section->find("wt_attrs"), row->attr, [](const AttrValue& attr) {
        return HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value));
    });
}

template <class Action>
void GemTipsView::bindButton(const Widget& buttons, std::string_view name, TextId caption, Action action) {
    const auto button = buttons.find<Button>(name);
    button->setText(lang(caption));
    onClick(button, [this, action] {
        action();
        close();
    });
}

void GemTipsView::addButtons() {
    const Ref<Widget> buttons = _card.add("item_buttons");
    bindButton(*buttons, "btn1", kForge, [] { fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Gem); });
    if (_args.btnType == GemTipsButtons::Inlaid) {
        const auto& [heroId, pos] = std::pair(_args.heroId, _args.pos);
        bindButton(*buttons, "btn2", kTakeOff,
                   [heroId, pos] { HeroExclusiveController::get().reqSetExclusiveGem(heroId, pos, {}); });
        bindButton(*buttons, "btn3", kReplace, [heroId, pos] { Game().UI.openUI(UI::ExclusiveGemView, {heroId, pos}); });
    } else {
        buttons->find<Button>("btn2")->setText(lang(kDecompose));
        onClick(buttons->find("btn2"), [this] { decompose(); });
        bindButton(*buttons, "btn3", kInlay, [link = _gem->getLinkID()] { LinkController::get().openView(link); });
    }
}

void GemTipsView::decompose() {
    const auto row = ConfigManager::getGemEquipCfg(_args.tid);
    if (!row || row->decompose.empty()) return;
    TipsController::get().openCustomTipsMessageView(askToDecompose(row->decompose), bind([this, id = _args.id] {
                                                        ForgeController::get().reqGemDecompose(id);
                                                        if (isActive()) close();
                                                    }));
}

void GemTipsView::addSwornButton() {
    const Ref<Widget> section = _card.add("item_sworn");
    section->find<Button>("btn_recast")->setText(lang(kRecast));
    onClick(section->find("btn_recast"), [this] {
        if (_args.isSwornPreview) return TipsController::get().showTips(kOnlyPreview);
        notBuiltScreen("swornhall", UI::PeachHeroRefrshEquipView, {_hero, _args.pos});
        close();
    });
}
