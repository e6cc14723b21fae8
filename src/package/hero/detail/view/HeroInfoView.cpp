/*
 * Builds the information card of a hero, whether it is the player's own or another's. active
 * stores the arguments first, because the header, the sections and the tap handlers all read the
 * hero from them. It then fills the header and adds the sections in display order. Where the
 * numbers come from depends on the owner and on the source of the call, so getFight, openAttrTips
 * and showTotem each branch on these.
 */
#include "package/hero/detail/view/HeroInfoView.h"

#include "core/mvc/ViewKit.h"
#include "package/equip/EquipController.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/view/HeroParts.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroRuneVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "package/rune/RuneController.h"

using HeroDefine::Hero_Info_Source_Type;

namespace {

constexpr TextId kExclusiveLevel{925}, kTotemLevel{53119};
/// Of a hero that only serves as material.
constexpr int kMaterialFight = 1;
constexpr auto kRuneGlow = "E25104_QM";

constexpr auto kEmptyFrame = "common_1005.png", kEmptyRune = "hero_info_11.png";
/// By position.
constexpr std::array kEmptyEquips{"hero_info_7.png", "hero_info_9.png", "hero_info_10.png", "hero_info_8.png"};

// Clears the item cell and puts the plain frame and a placeholder in its place. Callers return
// right after it, so an empty slot gets no tap handler from them.
void showEmpty(const Ref<Widget>& slot, std::string_view picture) {
    PropCell::clear(slot->find("wt_item"));
    slot->find("img_bg")->setPicture(kEmptyFrame);
    slot->find("img_icon")->setPicture(picture);
}

/// Something in a frame of its quality, with its level.
void showFramed(const Ref<Widget>& slot, const std::string& icon, int quality, const std::string& level) {
    // The quality is used directly as an index into the table of frames, so it must lie within
    // that table.
    slot->find("img_bg")->setPicture(ITEM_COLOR_IMG_NAME[quality]);
    slot->find("img_icon")->setPicture(icon);
    slot->find<Label>("lab_level")->setText(level);
}

}  // namespace

void HeroInfoView::bindAllEvents() {
    onClick("btn_tips", &HeroInfoView::openAttrTips);
    onClick("btn_commond", [this] {
        HeroDetailController::get().CSGetHeroComment(hero().getTid(), hero().getStar(), hero().getLevel());
    });
}

void HeroInfoView::active(const HeroInfoViewArgs& args) {
    _args = args;
    showHeader();
    // Sections are appended, so the old ones must go first, or a second call would show the hero's
    // sections twice.
    _card.clear();
    addSkills();
    addGifts();
    addTalents();
    addEquipment();
    addHolyEquipment();
    addStones();
    addVice();
    addTreasure();
    addDestiny();
    // Comes last, when the sections are all added and their parts shown or hidden.
    find("lv_partsList")->restack();
}

void HeroInfoView::showHeader() {
    showHeroHeader(*find("wt_header"), hero(), getFight(), [this](int attr) {
        // Material shows 1 for each attribute, in line with its fight value, and the passed list
        // is not read for it.
        return hero().getIsOnlyDogFood() ? toText(kMaterialFight) : toText(static_cast<Amount>(_args.attr_list[attr]));
    });
    // An own hero without an id cannot be asked about, since openAttrTips requests the attributes
    // of own heroes by id. The button is hidden for it.
    const bool isNobodys = hero().getIsSelfHero() && !hero().getId();
    find("btn_tips")
        ->setVisible(!hero().getIsOnlyDogFood() && !isNobodys && _args.source != Hero_Info_Source_Type::EquiytPvp);
}

// The order of the checks matters: material is worth 1 whatever the source. The cross boss and the
// equity arena have formulas of their own, and any other source takes the value stored in the
// hero.
Amount HeroInfoView::getFight() const {
    if (hero().getIsOnlyDogFood()) return kMaterialFight;
    if (_args.source == Hero_Info_Source_Type::CrossBoss) return HeroCalculate::calFighty3(hero());
    if (_args.source != Hero_Info_Source_Type::EquiytPvp) return hero().getFight();
    // Both levels must be given to count. If just one is present, it is ignored and both come from
    // the controller.
    if (_args.artiLv && _args.artiRefLv)
        return HeroCalculate::calEquityPvpFight(hero(), *_args.artiLv, *_args.artiRefLv);
    const EquityArtifactLevels levels = EquityPVPController::get().getCupEquityArtifactInfo();
    return HeroCalculate::calEquityPvpFight(hero(), levels.level, levels.refineLevel);
}

void HeroInfoView::openAttrTips() const {
    // For an own hero the id is enough to request the attributes. For another's hero the view gets
    // the list and the levels that came with the arguments.
    if (hero().getIsSelfHero()) return HeroDetailController::get().CSGetHeroAttr(hero().getId());
    Game().UI.openUI(UI::OtherHeroAttrTipsView, {.id = _args.id,
                                                 .hero_id = hero().getId(),
                                                 .hero_tid = hero().getTid(),
                                                 .attr_list = _args.attr_list,
                                                 .swornSkillLV = _args.swornSkillLV,
                                                 .guild_skill_lv = _args.guild_skill_lv,
                                                 .holy_lv = _args.holy_lv,
                                                 .holy_step = _args.holy_step,
                                                 .dishaLv = _args.dishaLv});
}

void HeroInfoView::addSkills() {
    showHeroSkills(*_card.add("wt_skillNode"), _args.heroVo);
}

void HeroInfoView::addGifts() {
    // The first gift decides over the whole section: while it is closed, nothing is added, not
    // even a heading.
    if (!hero().isGiftSkillOpen(1)) return;
    const Ref<Widget> section = _card.add("wt_giftNode");
    int level = 0;
    for (const Ref<Widget>& slot : section->findNumbered("wt_gift")) {
        // The level is raised in the condition, which is evaluated before the branches, so the
        // first slot asks for and fetches gift 1. A closed gift yields 0, the same as a missing
        // skill, and hides the slot.
        const int skillId = hero().isGiftSkillOpen(++level) ? hero().getGiftSkillId(level) : 0;
        slot->setVisible(skillId != 0);
        if (skillId != 0) PropSkill::createHead(slot, skillId);
    }
}

void HeroInfoView::addTalents() {
    showHeroTalents(*_card.add("wt_talentNode"), hero());
}

void HeroInfoView::addEquipment() {
    const Ref<Widget> section = _card.add("wt_equipNode");
    for (const int position : HeroDefine::kEquipSlots)
        showEquip(section->find(fmt::format("wt_equip{}", position)), position);
    for (const int position : HeroDefine::kRuneSlots)
        showRune(section->find(fmt::format("wt_rune{}", position)), position);
    showTotem(section->find("wt_totem"));
    showFlag(section->find("wt_flag"));
}

void HeroInfoView::showEquip(const Ref<Widget>& slot, int position) {
    const int tid = hero().getEquipTid(position);
    // Position 1 takes the first picture, "hero_info_7.png". The array holds four, so positions
    // must stay within 1 to 4.
    if (tid == 0) return showEmpty(slot, kEmptyEquips[static_cast<std::size_t>(position - 1)]);
    PropItem::createItem(slot->find("wt_item"), ItemCount{tid, 1}, {.isShowTips = false, .fit = true});
    // Without an exclusive level the label keeps what the layout gave it.
    if (const int level = hero().getEquip(position)->getValidExclusiveLv(); level > 0)
        slot->find<Label>("lab_level")->setText(lang(kExclusiveLevel, level));
    onClick(slot, [hero = _args.heroVo, tid] { EquipController::get().openEquipTips({.tid = tid, .vo = hero}); });
}

void HeroInfoView::showRune(const Ref<Widget>& slot, int position) {
    const std::optional<HeroRuneInfo> worn = hero().getRuneInfoByPos(position);
    if (!worn) return showEmpty(slot, kEmptyRune);
    // The hero yields plain rune data, so an object is built from it for the icon, the quality and
    // the tip. The tap handler holds its own reference, as the local one ends with this method.
    const auto rune = make<HeroRuneVo>();
    rune->parseServerData(*worn);
    showFramed(slot, rune->getIconPath(), rune->getQuality(), "");
    // The glow starts at orange and includes the qualities above it.
    if (rune->getQuality() >= ITEM_COLOR_TYPE::ORANGE)
        Game().UIEffect.addSpineRo(*slot->find("img_bg"), kRuneGlow, {.loop = true});
    onClick(slot, [rune] { RuneController::get().openRuneTips({.runeVo = rune}); });
}

void HeroInfoView::showTotem(const Ref<Widget>& slot) {
    Ref<TotemVo> totem;
    // The totem of an own hero is looked up in the companion model by hero id. For another's hero
    // it is rebuilt from the type, level and step carried by the hero, with "0" as the hero id. A
    // type of 0 leaves the reference null, which hides the slot.
    if (hero().getIsSelfHero()) {
        totem = HeroCompanionController::get().getModel().getHeroTotem(hero().getId());
    } else if (hero().getTotemType() != 0) {
        totem = make<TotemVo>(hero().getTotemType());
        totem->parseServerData({hero().getTotemType(), hero().getTotemLv(), hero().getTotemStep(), HeroId{"0"}});
    }
    slot->setVisible(static_cast<bool>(totem));
    if (!totem) return;
    // Steps are shifted by two to reach the frame table: step 0 uses entry 2, step 3 uses entry 5.
    showFramed(slot, totem->getIconPath(), totem->getStep() + 2, toText(totem->getLv()) + lang(kTotemLevel));
    onClick(slot, [totem] {
        HeroController::get().openTotemTipsView(totem->getType(), totem->getLv(), totem->getStep(), totem->getHeroId());
    });
}

void HeroInfoView::showFlag(const Ref<Widget>& slot) {
    const Ref<ItemVo> flag = hero().getFlagItemVo();
    // Set either way, so that a hero without a flag hides the slot instead of showing an empty
    // frame.
    slot->setVisible(static_cast<bool>(flag));
    if (!flag) return;
    showFramed(slot, flag->getIconPath(), flag->getQuality(), fmt::format("+{}", hero().getFlagLv()));
    onClick(slot, [flag] { HeroController::get().openFlagTipsView(flag); });
}
