/*
 * Shows the skill skins of one hero, with the attributes, effects and actions of the selected one
 * beside a preview of its skills. active() sets the hero and the list, and select() redraws the
 * details and loads the preview. Server events redraw the details but keep the selection, while a
 * change of holdings renews just the actions. showActions() also fills the cost slot that
 * levelUp() pays from. Nearly everything reads the row of _selected, so the drawing methods stop
 * early while it is 0.
 */
#include "package/fashion/view/SkillFashionView.h"

#include "base/Log.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/Amounts.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionEvents.h"
#include "package/fashion/model/FashionModel.h"
#include "package/fashion/view/SkinParts.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/link/LinkDefine.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ListBox.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kLevel{17067}, kOfMaxLevel{11282};
constexpr TextId kDuration{606303}, kPermanent{12317}, kNotOwned{17043};
constexpr TextId kLevelUp{51155}, kAtTop{51152};
constexpr TextId kAtMaxLevel{606307}, kOnlyPermanentGrow{606308}, kOnlyPermanentResolve{606309}, kAskToResolve{606310};

constexpr Color kReached = Color::hex(0x139020), kNotReached = Color::hex(0x927e52);
constexpr Color kTipMask{0, 0, 0, 178};

// The values are passed as state numbers to "sc_actions", so their order must match the states of
// that container.
enum class Actions { Get, Grow, Wear };

FashionModel& model() {
    return FashionController::get().getModel();
}

/// Every attribute that any level has, with what the levels up to this one give.
AttrValues attrsUpTo(const SkillFashionCfg& skin, int level) {
    AttrValues total;
    // Levels above the given one add 0 instead of being skipped, so their attributes still get an
    // entry. If level 1 gives 10 attack and level 2 gives 5 attack and 20 health, level 1 yields
    // 10 attack and 0 health, and level 2 yields 15 and 20.
    for (const auto& [number, bonus] : skin.lv_attr)
        for (const AttrValue& attr : bonus.attr) addAttrValue(total, {attr.type, number <= level ? attr.value : 0});
    return total;
}

}  // namespace

void SkillFashionView::bindAllEvents() {
    onClick("btn_get", &SkillFashionView::getSkin);
    onClick("btn_upgrade", &SkillFashionView::levelUp);
    onClick("btn_resolve", &SkillFashionView::resolve);
    onClick("btn_change", [this] { FashionController::get().reqChangeHeroSkillFashion(_heroTid, _selected); });
    onClick("btn_tip", &SkillFashionView::openTopLevelTip);
    onClick("wt_tip", [this] { hidePropPanel(find("wt_tip")); });
}

void SkillFashionView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SkillFashion_Data_Update, [this](const std::vector<int>& heroTids) {
        logInfo("更新武将技能皮肤信息");
        if (contains(heroTids, _heroTid)) onSkinsChanged();
    });
    addGlobalEventHandler(Event::Hero_Change_SkillFashion, [this](int heroTid) {
        logInfo("更换武将技能皮肤信息");
        if (heroTid == _heroTid) onSkinsChanged();
    });
    // A change in what the player holds can affect the cost and the buttons, but not the
    // attributes or the preview, which are left alone.
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &SkillFashionView::showActions);
}

void SkillFashionView::active(int heroTid) {
    _heroTid = heroTid;
    _skins = FashionController::get().getSkillFashionList(heroTid);
    // Cleared so that select() sees a change even if the screen opens again on the same skin.
    // Otherwise it would return early and leave the preview empty after deactive() had cleared it.
    _selected = 0;
    const int worn = getWornId();
    // The worn skin is selected if it is listed, otherwise the first entry.
    select(contains(_skins, worn) ? worn : atOr(_skins, 0));
    find<List>("pgv_skins")->scrollToItem(indexOf(_skins, _selected).value_or(0));
    model().setSkillFashionNotRed(heroTid);
}

void SkillFashionView::select(int id) {
    // Tapping the selected skin again returns here, so its running animation is not started over.
    if (std::exchange(_selected, id) == id) return;
    redraw();
    _preview->show(getShown());
}

// The selected skin is still the same, so the preview keeps its tabs and just goes back to the
// first one.
void SkillFashionView::onSkinsChanged() {
    redraw();
    _preview->chooseFirst();
}

void SkillFashionView::redraw() {
    showSkinCells(
        find<List>("pgv_skins"),
        {.ids = _skins,
         .selected = _selected,
         .icon =
             [](int id) { return ConfigManager::getItemConfig(ConfigManager::getSkillFashionConfig(id)->tid)->icon; },
         .isOwned = [](int) { return true; },
         .onTap = whileAlive([this](int id) { select(id); })});
    if (_selected == 0) return;
    find<Label>("lab_title")->setText(ConfigManager::getItemConfig(getShown()->tid)->name);
    showAttrs();
    // showAttrs() changes the height of the attribute list, so the parts below can be placed only
    // after it.
    find("wt_body")->restack();
    showEffects();
    showActions();
    // One less than the number of rows: a table with six rows shows 5 as the highest level.
    const auto levels = static_cast<int>(getShown()->lv_attr.size()) - 1;
    find<Label>("lab_lv")->setText(lang(kLevel) + std::to_string(model().getSkillFashionLv(_selected)) +
                                   lang(kOfMaxLevel, levels));
}

void SkillFashionView::showAttrs() {
    const Ref<SkillFashionVo> skin = getOwned();
    const int level = model().getSkillFashionLv(_selected);
    // Null for a skin not owned and at the last level; each gain is then 0 and the rows show the
    // plain value.
    const SkillFashionCfg::Level* next = skin ? findValue(getShown()->lv_attr, level + 1) : nullptr;
    // The totals cover the attributes of all levels, so one that first appears at the next level
    // is shown too, as 0 with its gain.
    showSkinAttrs(find<List>("pgv_attrs"), mapped(attrsUpTo(*getShown(), level), [next](const AttrValue& attr) {
                      return SkinAttr{attr, next ? attrValueOf(next->attr, attr.type) : 0};
                  }));
}

void SkillFashionView::showEffects() {
    struct Effect {
        TextId text;
        bool isReached = false;
    };
    const Ref<SkillFashionVo> skin = getOwned();
    std::vector<Effect> effects;
    // Levels without a text are left out, and the numbers follow the place in this list, not the
    // level. With texts at levels 2 and 5, they read "1." and "2."; at level 3 the first is
    // coloured as reached and the second is not.
    for (const auto& [level, row] : getShown()->lv_attr)
        if (row.des) effects.push_back({row.des, skin && level <= skin->getLevel()});

    const auto fill = [](Widget& row, const Effect& effect, int index) {
        const Color color = effect.isReached ? kReached : kNotReached;
        const auto text = row.find<RichLabel>("rlab_effect");
        text->setTextColor(color);
        text->setText(lang(CommonText::kAlignLeft, lang(effect.text)));
        const auto number = row.find<Label>("lab_number");
        number->setTextColor(color);
        number->setText(fmt::format("{}.", index + 1));
    };
    find<ListBox>("lv_effects")->setItems(effects, fill);
}

void SkillFashionView::showActions() {
    if (_selected == 0) return;
    const Ref<SkillFashionVo> skin = getOwned();
    const Actions actions = !skin ? Actions::Get : _selected == getWornId() ? Actions::Grow : Actions::Wear;
    find<StateContainer>("sc_actions")->setState(static_cast<int>(actions));
    // Comes before the return below, because a skin not owned also needs its text in the label.
    showTimeLeft();
    // What follows belongs to an owned skin. Without one the container stands in the Get state and
    // there is no level to read a cost from.
    if (!skin) return;

    // At the top level no cost is asked for, and the slot is given an empty list instead of
    // keeping the last price.
    const std::optional<ItemCount> cost = skin->getIsMaxLv() ? std::nullopt : getShown()->getCost(skin->getLevel());
    _cost->show(cost ? ItemCounts{*cost} : ItemCounts{});
    find<Button>("btn_upgrade")->setText(lang(skin->getIsMaxLv() ? kAtTop : kLevelUp));
    find("btn_upgrade")->setGray(!skin->getIsCanUpLv());
    find("btn_resolve")->setGray(!skin->getIsForever());
}

void SkillFashionView::showTimeLeft() {
    const auto label = find<Label>("lab_time");
    const Ref<SkillFashionVo> skin = getOwned();
    // A countdown of the skin shown before would overwrite the text set by the returns below.
    stopCountdown(label);
    if (!skin) return label->setText(lang(kDuration, lang(kNotOwned)));
    if (skin->getIsForever()) return label->setText(lang(kDuration, lang(kPermanent)));
    const auto format = [](Seconds left) { return lang(kDuration, TimeUtil::getRemainTime2(left)); };
    startCountdown(label, skin->getTime() - serverTime(), {.format = detached(format)});
}

void SkillFashionView::openTopLevelTip() {
    const auto skin = getShown();
    // The key of the last row is the highest level, so each bonus counts and the panel shows the
    // full total. The slots are filled before the panel appears.
    showAttrSlots(*find("wt_tipAttrs"), attrsUpTo(*skin, skin->lv_attr.rbegin()->first), attrGainText);
    showPropPanel(find("wt_tip"), {.maskColor = kTipMask});
}

/// An item of the shown look may lie in the bag already.
void SkillFashionView::getSkin() {
    const auto shown = getShown();
    // Goes through the hero's skins in table order and uses the first item found whose skin has
    // the same type as the shown one. So a limited or a lasting variant will do, whichever is
    // listed first. The screen stays open in that case and closes only when the player is sent to
    // a source.
    for (const int id : ConfigManager::getHeroConfig(_heroTid)->skill_fashion) {
        const auto variant = ConfigManager::getSkillFashionConfig(id);
        if (variant->type != shown->type) continue;
        if (const Ref<ItemVo> item = BagController::get().getModel().getBagItemVoByTID(variant->tid))
            return BagController::get().clickedBagItem(item);
    }
    openSkinSource(shown->tid, LinkId::SkillFashionShop);
    close();
}

void SkillFashionView::levelUp() {
    const Ref<SkillFashionVo> skin = getOwned();
    // The top level is tested first, so a limited skin that has reached it gets that tip. A skin
    // not owned and a limited one below the top share the second tip.
    if (skin && skin->getIsMaxLv()) return TipsController::get().showTips(kAtMaxLevel);
    if (!skin || !skin->getIsForever()) return TipsController::get().showTips(kOnlyPermanentGrow);
    if (_cost->pay()) FashionController::get().reqUpHeroSkillFashion(_heroTid, _selected);
}

void SkillFashionView::resolve() {
    const Ref<SkillFashionVo> skin = getOwned();
    if (!skin || !skin->getIsForever()) return TipsController::get().showTips(kOnlyPermanentResolve);
    // What comes back is read from the row of the current level, not summed up from the costs, and
    // only its first entry is named in the question. The lookup throws if the level has no row.
    const Amount amount = at(getShown()->lv_attr.at(skin->getLevel()).back, 0).num;
    // The question holds copies of both ids, so selecting another skin in the meantime does not
    // change which one is given up.
    TipsController::get().openCustomTipsMessageView(lang(kAskToResolve, amount),
                                                    detached([heroTid = _heroTid, id = _selected] {
                                                        FashionController::get().reqSellHeroSkillFashion(heroTid, id);
                                                    }));
}

// Read from the first hero in the roster with this tid; 0 if the player has none.
int SkillFashionView::getWornId() const {
    const HeroList heroes = roster().getHeroVoListByTid(_heroTid);
    return heroes.empty() ? 0 : heroes.front()->getSkillFashionId();
}

Ref<SkillFashionVo> SkillFashionView::getOwned() const {
    return model().getSkillFashionVoById(_selected);
}
