#include "package/hero/companion/view/ViceHeroView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/Amounts.h"
#include "package/common/AttrRows.h"
#include "package/common/Holdings.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/vo/ViceVo.h"
#include "package/hero/companion/view/ViceItems.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kPlaceholder{53020}, kSkillHeading{53031}, kNoSkill{53023};
constexpr TextId kAtTop{53029}, kMaterialShort{12055}, kAskToUseTrained{53030};
constexpr TextId kLent{602257}, kLeaderHasNone{602254}, kNotLentYet{602255}, kMaterialOfLeader{602245};

/// A vice item of each camp, whose sources are those of all.
constexpr std::pair<CAMP, ParamId<int>> kSources[] = {{CAMP::WU, ParamId<int>{318}},
                                                      {CAMP::WEI, ParamId<int>{316}},
                                                      {CAMP::SHU, ParamId<int>{317}},
                                                      {CAMP::GOD, ParamId<int>{319}},
                                                      {CAMP::DEVIL, ParamId<int>{320}}};

constexpr std::string_view kAdd = "common_90026.png", kAddOfLeader = "common_90120.png";
constexpr int kPos = 1;
constexpr double kPlaceholderAlpha = 0.7;

HeroCompanionController& companions() {
    return HeroCompanionController::get();
}

void openSources(CAMP camp) {
    for (const auto& [candidate, tid] : kSources)
        if (candidate == camp)
            PropsController::get().openProItemSourceView({.tid = ConfigManager::getSystemParam(tid)});
}

}  // namespace

void ViceHeroView::bindAllEvents() {
    onClick("wt_heroIcon", &ViceHeroView::chooseVice);
    onClick("btn_upgrade", &ViceHeroView::levelUp);
    onClick("btn_maxLvPreview", &ViceHeroView::showTopLevel);
    onClick("btn_showLib", [] { Game().UI.openUI(UI::HeroViceLibView); });
    onClick("btn_takeOff", [this] { companions().reqSetHeroVice(_hero->getId(), kPos, {}); });
    onClick("rlab_viceSource", [this] { openSources(_hero->getCamp()); });
}

void ViceHeroView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SELECT_VICE_HERO, &ViceHeroView::onChosen);
    addGlobalEventHandler(Event::UPDATE_HEOR_INFO, [this](const HeroRefill& refill) {
        if (refill.id == _hero->getId()) startAnew();
    });
    addGlobalEventHandler(Event::GAME_START, &ViceHeroView::startAnew);
}

void ViceHeroView::setUp() {
    find("img_empty")->setPicture(PathUtil::getPngPath("bigbg_3"));
}

void ViceHeroView::active(const ViceHeroViewArgs& args) {
    _hero = args.heroVo;
    _isSwornPreview = args.isSwornPreview;
    _leaderId = args.leaderId;
    startAnew();
}

void ViceHeroView::startAnew() {
    _material.clear();
    redraw();
}

bool ViceHeroView::isSwornStage() const {
    return _isSwornPreview || _hero->isPeachSwornHero();
}

Ref<HeroVo> ViceHeroView::getLeader() const {
    const HeroId id =
        _isSwornPreview ? _leaderId : SwornHallController::get().getModel().getSwornLeadHeroId(_hero->getId());
    return findHero(id);
}

void ViceHeroView::redraw() {
    const Ref<ViceVo> vice = _hero->getVice();
    showPortrait(vice);
    showAttrs(vice);
    showSkill(vice);
    showCost();
    find("wt_upgrade")->setVisible(vice != nullptr);
    find("lab_sworn")->setVisible(isSwornStage());
    find("btn_upgrade")->setVisible(!isSwornStage());
    find("btn_upgrade")->setGray(vice && vice->isMaxLv());
    find("btn_takeOff")->setVisible(!isSwornStage());
    find("wt_upgrade")->restack();
}

void ViceHeroView::showPortrait(const Ref<ViceVo>& vice) {
    const Ref<Widget> portrait = find("wt_heroIcon"), item = find("wt_item");
    const Ref<Picturebox> add = find<Picturebox>("img_add");
    const auto name = find<Label>("lab_viceName");
    find("img_empty")->setVisible(!vice);
    add->setVisible(!vice);
    UIUtil::setRedDocVisible(portrait, !vice && HeroRedDots::checkViceRedDoc(*_hero));
    name->setVisible(vice != nullptr);
    if (vice) {
        name->setText(vice->getName());
        name->setTextColor(ITEM_COLOR_TEXT[vice->getColor()]);
        PropItem::createItem(item, createViceItem(vice->getTid(), vice->getLv()), {.isShowTips = false, .fit = true});
    } else {
        PropItem::clear(item);
        const Ref<HeroVo> leader = isSwornStage() ? getLeader() : nullptr;
        add->setPicture(leader && leader->getVice() ? kAddOfLeader : kAdd);
    }
}

void ViceHeroView::showAttrs(const Ref<ViceVo>& vice) {
    const AttrValues attrs = vice ? vice->getAttr() : AttrValues(), next = vice ? vice->getNextAttr() : AttrValues();
    find("lab_noAttrs")->setVisible(attrs.empty());
    for (int index = 0; const Ref<Widget>& row : findNumbered("wt_attr")) {
        const AttrValue* attr = tryAt(attrs, index);
        const AttrValue* grown = tryAt(next, index++);
        row->setVisible(attr != nullptr);
        if (!attr) continue;
        const auto textOf = [attr](Amount value) {
            return HeroCalculate::getAttrStr(attr->type, static_cast<double>(value));
        };
        const Amount gain = grown ? grown->value - attr->value : 0;
        showAttrRow(*row, attr->type, textOf(attr->value), gain > 0 ? "+" + textOf(gain) : "");
    }
}

void ViceHeroView::showSkill(const Ref<ViceVo>& vice) {
    const auto skill = ConfigManager::getHeroSkillConfig(vice ? vice->getSkill() : 0);
    find<Label>("lab_skillName")->setText(skill ? skill->name : lang(kSkillHeading));
    find<RichLabel>("rlab_skillDes")->setText(skill ? skill->des : lang(kNoSkill));
}

void ViceHeroView::showCost() {
    const Ref<ViceVo> vice = _hero->getVice();
    if (vice && !vice->isMaxLv())
        return _costList->setItems(vice->getUpgradeCost(), [this](Widget& cell, const ItemCount& entry, int index) {
            fillCost(cell, entry, index);
        });
    _costList->setRows(2, [](Widget& cell, int index) {
        PropItem::clear(cell.find("wt_icon"));
        cell.find("img_placeholder")->setVisible(true);
        cell.find("img_placeholder")->setPicture(fmt::format("empty_icon{}.png", index + 1));
        cell.find("img_placeholder")->setAlpha(kPlaceholderAlpha);
        cell.find<Label>("lab_name")->setText(lang(kPlaceholder));
        cell.find<Label>("lab_name")->setTextColor(ColorUtil::GRAY3);
        UIUtil::setRedDocVisible(cell.find("wt_icon"), false);
    });
}

/// The first entry is the material that the player chooses.
void ViceHeroView::fillCost(Widget& cell, const ItemCount& entry, int index) {
    const bool isMaterial = index == 0;
    const Ref<ItemVo> item = PropsController::createBaseItemVo({entry.tid, 1});
    const Callback<> choose = whileAlive([this] { chooseMaterial(); });
    PropItem icon =
        PropItem::createItem(cell.find("wt_icon"), item, {.onTap = isMaterial ? choose : Callback<>(), .fit = true});
    if (isMaterial) icon.setViceLvVisible(false);
    const Amount held = isMaterial ? std::ssize(_material) : Holdings::count(entry.tid);
    icon.setColorItemCount(held >= entry.num ? ColorUtil::GREEN2 : ColorUtil::RED,
                           fmt::format("{}/{}", held, entry.num));

    cell.find("img_placeholder")->setVisible(false);
    cell.find<Label>("lab_name")->setText(item->getName());
    cell.find<Label>("lab_name")->setTextColor(TINT_ITEM_COLOR_TEXT[item->getColor()]);
    UIUtil::setRedDocVisible(cell.find("wt_icon"),
                             isMaterial && held != entry.num && HeroRedDots::checkViceRedDoc(*_hero));
}

void ViceHeroView::chooseVice() {
    if (isSwornStage()) {
        const Ref<HeroVo> leader = getLeader();
        const bool isLendable = leader && leader->getVice();
        return TipsController::get().showTips(_hero->getVice() ? kLent : isLendable ? kNotLentYet : kLeaderHasNone);
    }
    Game().UI.openUI(UI::ViceHeroSelect, {.mainHeroState = true, .selectCamp = _hero->getCamp(), .pos = kPos});
}

void ViceHeroView::chooseMaterial() {
    if (isSwornStage()) return TipsController::get().showTips(kMaterialOfLeader);
    const ItemCount material = atOr(_hero->getVice()->getUpgradeCost(), 0);
    Game().UI.openUI(UI::ViceHeroSelect, {.selectCamp = _hero->getCamp(),
                                          ._selectTid = material.tid,
                                          .maxSelectNum = static_cast<int>(material.num),
                                          .pos = kPos,
                                          .list = _material});
}

void ViceHeroView::onChosen(const ViceChoice& choice) {
    if (!choice.isMain) {
        _material = choice.list;
        return showCost();
    }
    // Without an item the request would take off the vice general that is there.
    if (!choice.list.empty()) companions().reqSetHeroVice(_hero->getId(), choice.pos, choice.list.front());
}

bool ViceHeroView::isCostMet(const ItemCounts& cost) const {
    if (cost.empty()) return true;
    return std::ssize(_material) >= cost.front().num && isCostHeld({cost.begin() + 1, cost.end()}, Holdings::count);
}

void ViceHeroView::levelUp() {
    const Ref<ViceVo> vice = _hero->getVice();
    if (!vice) return;
    if (vice->isMaxLv()) return TipsController::get().showTips(kAtTop);
    if (!isCostMet(vice->getUpgradeCost())) return TipsController::get().showTips(kMaterialShort);

    const auto request = [id = _hero->getId(), material = _material] {
        companions().reqUpHGradeeroVice(id, kPos, material);
    };
    const bool usesTrained = std::ranges::any_of(_material, [](const ItemId& id) {
        const Ref<ItemVo> item = BagController::get().getModel().getBagItemVoById(id);
        return item && item->getViceLv() > 1;
    });
    if (!usesTrained) return request();
    TipsController::get().openCustomTipsMessageView(lang(kAskToUseTrained), detached(request));
}

void ViceHeroView::showTopLevel() const {
    if (const Ref<ViceVo> vice = _hero->getVice())
        TipsController::get().openViceView(createViceItem(vice->getTid(), vice->getMaxLv()));
}
