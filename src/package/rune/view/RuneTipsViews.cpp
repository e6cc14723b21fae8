/*
 * Fills the rune tips window in two ways. RuneTipsView looks up the rune its arguments point to,
 * keeps both in _args and _rune, draws the card and wires the buttons that suit where the rune is.
 * Those buttons run action methods that read the stored pair and hand over to a controller, an
 * event or another screen, so active() has to come first. RuneDiffTipsView uses the same layout
 * without buttons and shows what the next refining would give.
 */
#include "package/rune/view/RuneTipsViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrRows.h"
#include "package/forge/ForgeEvents.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsTables.h"
#include "package/rune/RuneTables.h"
#include "package/rune/model/RuneDefine.h"
#include "package/rune/view/RuneRows.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAttrs{12807}, kSkills{12808}, kRefiningDoubles{12810};
constexpr TextId kRefine{12800}, kForge{12784}, kRecast{12776}, kDecompose{12782}, kHeroBag{12783};
constexpr TextId kTakeOff{12766}, kReplace{12785};
constexpr TextId kRefinedKeeps{12799}, kAskToDecompose{12793}, kOnlyPreview{602241};

/// From this refine level on, only the skills are still to rise.
constexpr int kAttrsDoubled = 1, kSkillsRaised = 2;
// An index from 0, so this is the third attribute in the list.
constexpr int kExtraAttr = 2;

std::string nameOf(const ItemVo& rune) {
    const int level = runeInfoOf(rune).plus_lvl;
    return level > 0 ? worded("{}+{}", rune.getName(), level) : rune.getName();
}

std::string valueText(const AttrValue& attr) {
    return HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value));
}

void showScore(const Widget& form, const RuneInfo& info) {
    form.find<Label>("lab_score")->setText(toText(info.score));
}

}  // namespace

void RuneTipsView::active(const RuneTipsArgs& args) {
    _args = args;
    _rune = findRune();
    // The button handlers use _rune without a check, which holds because they are wired after this
    // exit.
    if (!_rune) return close();
    const RuneInfo info = runeInfoOf(*_rune);
    showHead(_rune, nameOf(*_rune));
    showScore(*find("wt_form"), info);
    if (!info.attrs.empty()) {
        const Ref<Widget> section = _card.add("item_base_attr");
        section->find<Label>("lab_title")->setText(lang(kAttrs));
        section->find("lab_des")->setVisible(false);
        showAttrSlots(*section->find("wt_attrs"), info.attrs, valueText);
    }
    if (!info.skills.empty()) addSkillTitle(kSkills);
    for (const int skillId : info.skills) addSkill(skillId);

    find("wt_peachInfo")->setVisible(isSworn());
    onClick(find("wt_peachInfo")->find("btn1"), &RuneTipsView::recastInSwornHall);
    // A sworn hero's rune gets the panel above instead, whatever btnType asks for.
    const bool hasButtons = !isSworn() && args.btnType != RuneTipsButtons::None;
    find("wt_btn")->setVisible(hasButtons);
    if (hasButtons) showButtons();
    find("wt_useHero")->setVisible(args.showUseHeroName);
    find<Label>("wt_useHero")->setText(wearerLine(args.vo));
    fit();
}

// A rune handed over directly wins. Without a hero, the id is looked up in the bag. With one, the
// id decides too, except that a sworn hero with a slot other than 0 is read by slot.
Ref<ItemVo> RuneTipsView::findRune() const {
    if (_args.runeVo) return _args.runeVo;
    if (!_args.vo) return BagController::get().getModel().getBagItemVoById(_args.id);
    return _args.vo->isPeachSwornHero() && _args.slot != 0 ? _args.vo->getRuneVoByPos(_args.slot)
                                                           : _args.vo->getRuneVoById(_args.id);
}

bool RuneTipsView::isSworn() const {
    return _args.isSwornPreview || (_args.vo && _args.vo->isPeachSwornHero());
}

bool RuneTipsView::isRefined() const {
    return runeInfoOf(*_rune).plus_lvl != 0;
}

// RUNE_FUSE_ID is tested first, so its colour cannot bring up a button. Of the others, colours
// above orange refine, while orange and below go to the forge.
RuneTipsView::Action RuneTipsView::getFirstAction() const {
    if (_rune->getTID() == RuneDefine::RUNE_FUSE_ID) return {};
    if (_rune->getColor() > ITEM_COLOR_TYPE::ORANGE) return {kRefine, &RuneTipsView::refine};
    return {kForge, &RuneTipsView::forge};
}

void RuneTipsView::showButtons() {
    const bool isWorn = _args.btnType == RuneTipsButtons::Worn;
    // The order is that of the numbered buttons. Worn needs a hero in the arguments, since takeOff
    // and replace both read _args.vo.
    const std::array<Action, 4> actions{
        getFirstAction(), Action{kRecast, &RuneTipsView::recast},
        isWorn ? Action{kTakeOff, &RuneTipsView::takeOff} : Action{kDecompose, &RuneTipsView::decompose},
        isWorn ? Action{kReplace, &RuneTipsView::replace} : Action{kHeroBag, &RuneTipsView::openHeroBag}};
    const std::vector<Ref<Button>> buttons = find("wt_btn")->findNumbered<Button>("btn");
    for (std::size_t index = 0; index < actions.size(); ++index) {
        const Ref<Button>& button = at(buttons, index);
        button->setVisible(static_cast<bool>(actions[index].caption));
        button->setText(lang(actions[index].caption));
        if (actions[index].run) onClick(button, actions[index].run);
    }
}

void RuneTipsView::refine() {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_RuneRefine, true)) return;
    RuneController::get().openRuneRefineView(_rune, _args.vo);
    close();
}

void RuneTipsView::forge() {
    fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Rune);
    close();
}

void RuneTipsView::recast() {
    // The package has to match where the rune is: WAREHOUSE for a worn one, BAG otherwise. Without
    // a hero an empty HeroId goes along.
    const BAG_TYPE package = _args.btnType == RuneTipsButtons::Worn ? BAG_TYPE::WAREHOUSE : BAG_TYPE::BAG;
    // A refined rune sends no request; the player gets a message and the tips close all the same.
    if (isRefined())
        TipsController::get().showTips(kRefinedKeeps);
    else
        RuneController::get().CSGetRuneRecastInfo(package, _rune->getID(), _args.vo ? _args.vo->getId() : HeroId());
    close();
}

void RuneTipsView::decompose() {
    // Only the first entry of the yield is named in the question.
    const ItemCount gain = atOr(ConfigManager::getRuneConfig(_rune->getTID())->decompose, 0);
    const auto item = ConfigManager::getItemConfig(gain.tid);
    // The request waits in the callback. The id is captured by value now, so the answer still
    // concerns this rune if the view has since been given another, and isActive() covers a view
    // that was closed while the question stood.
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToDecompose, PathUtil::getItemIconPath(gain.tid), item ? item->name : "", gain.num),
        bind([this, id = _rune->getID()] {
            RuneController::get().CSRuneDecompose(id);
            if (isActive()) close();
        }));
}

void RuneTipsView::openHeroBag() {
    HeroController::get().openHeroBagView();
    close();
}

void RuneTipsView::takeOff() {
    RuneController::get().CSUnsetHeroRune(_args.vo->getId(), _args.vo->getRunePosById(_rune->getID()));
    close();
}

void RuneTipsView::replace() {
    RuneController::get().openRuneChangeView(_args.vo->getId(), _args.vo->getRunePosById(_rune->getID()));
    close();
}

void RuneTipsView::recastInSwornHall() {
    // A preview shows a message and leaves the tips open, since close() is not reached.
    if (_args.isSwornPreview) return TipsController::get().showTips(kOnlyPreview);
    Game().UI.openUI(UI::SwornRuneResetView, {_rune, _args.vo, _rune->getID(), _args.slot});
    close();
}

void RuneDiffTipsView::active(const Ref<ItemVo>& rune) {
    if (!rune) return close();
    const RuneInfo info = runeInfoOf(*rune);
    showHead(rune, nameOf(*rune));
    showScore(*find("wt_form"), info);
    for (const auto row : {"wt_btn", "wt_peachInfo", "wt_useHero"}) find(row)->setVisible(false);

    if (!info.attrs.empty()) {
        const Ref<Widget> section = _card.add("item_base_attr"), panel = section->find("wt_attrs");
        section->find<Label>("lab_title")->setText(lang(kAttrs));
        // Visible at levels 0 and 1, hidden from level 2 on.
        section->find("lab_des")->setVisible(info.plus_lvl < kSkillsRaised);
        section->find<Label>("lab_des")->setText(lang(kRefiningDoubles));

        // At level 0 a flat attribute of 100 is shown as 200 in green, while a percentage keeps
        // its value and colour. At level 1 the values stand as they are; flat ones are still
        // green, and the entry at index 2 is green even if it is a percentage.
        const bool doubles = info.plus_lvl < kAttrsDoubled;
        AttrValues shown = info.attrs;
        std::vector<bool> isGreen;
        for (AttrValue& attr : shown) {
            const bool isFlat = !ConfigManager::getAttributeCfg(attr.type)->isPercent;
            if (doubles && isFlat) attr.value *= 2;
            // isGreen grows by one per attribute, so its size before the push is the index of the
            // current one.
            isGreen.push_back(isFlat || (!doubles && std::ssize(isGreen) == kExtraAttr));
        }
        showAttrSlots(*panel, shown, valueText);
        const std::vector<Ref<Widget>> rows = panel->findNumbered("wt_attr");
        // Row and attribute are matched by index; the smaller count bounds the loop, so spare ones
        // on either side are passed over.
        for (std::size_t index = 0; index < std::min(rows.size(), isGreen.size()); ++index)
            if (isGreen[index]) rows[index]->find<Label>("lab_value")->setTextColor(ColorUtil::GREEN2);
    }
    if (!info.skills.empty()) addSkillTitle(kSkills);
    for (const int skillId : info.skills) {
        // 0 means that no higher level exists, so a skill at its top is shown as it is.
        const int next = HeroSkillVo(skillId).getNextSkillId();
        addSkill(next != 0 ? next : skillId, skillId);
    }
    fit();
}
