/*
 * Builds the card of a dragon ball row by row: head, attributes, skill, evolution skill and, for a
 * ball opened from the bag, the buttons. The rows stand in the order in which active() adds them,
 * and the card is fitted once at the end. The ball itself comes from the bag when its id is found
 * there, and is otherwise made up from the arguments, so balls that the player doesn't own can be
 * shown too.
 */
#include "package/dragon/view/DragonStoneTipsView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/chat/ChatUtil.h"
#include "package/common/AttrRows.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonTables.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropSkill.h"

namespace {

constexpr TextId kAttributes{51163}, kEvolutionSkill{613320};
constexpr TextId kDecompose{954017}, kInlay{954019}, kUpgrade{954020}, kEvolve{613319};

/// Of the dragon's page: the dragon with its slots.
constexpr int kDragonTab = 2;

}  // namespace

void DragonStoneTipsView::active(const DragonBallTipsArgs& args) {
    const Ref<ItemVo> held = BagController::get().getModel().getBagItemVoById(args.itemId);
    Ref<ItemVo> ball = held;
    // Without a held ball, one is created from the tid and given the evolution level from the
    // arguments, so the code below can treat both alike.
    if (!ball) {
        ball = PropsController::createBaseItemVo({args.tid, 1});
        ball->setDragonBallVirtualData({}, args.evoLv);
    }

    // The view can be filled again, and without this the new rows would follow the old ones.
    _card.clear();
    const int shownLevel = ball->getDragonBallEvoLv();
    const std::string suffix = shownLevel > 0 ? fmt::format("+{}", shownLevel) : " ";
    addHead(ball)->find<Label>("lab_name")->setText(ball->getName() + suffix);

    const auto cfg = ConfigManager::getDragonBallConfig(args.tid);
    const Ref<Widget> attrs = _card.add("item_base_attr");
    attrs->find<Label>("lab_title")->setText(lang(kAttributes));
    showAttrSlots(*attrs, cfg->attr, [](const AttrValue& attr) { return toText(attr.value); });
    addSkill(cfg->skill);
    // A level in the arguments wins over the held ball's own. With 3 given and 2 held, the skill
    // of level 3 is shown; with 0 given, that of level 2; with no held ball either, the section is
    // left out.
    addEvolutionSkill(args.tid, args.evoLv != 0 ? args.evoLv : held ? held->getDragonBallEvoLv() : 0);
    if (args.source == DragonBallSource::Bag) addActions(*ball, args.itemId);
    _card.fit();
}

void DragonStoneTipsView::addSkill(int skillId) {
    const HeroSkillVo skill(skillId);
    const Ref<Widget> title = _card.add("item_skill");
    PropSkill::createHead(title->find("wt_skill"), skillId, {.showTips = false});
    title->find<Label>("lab_name")->setText(skill.getName());
    title->find<Label>("lab_type")->setText(skill.getTypeStr());
    _card.addText(skill.getDes());
    _card.addText(skill.getCooldownStr());
}

void DragonStoneTipsView::addEvolutionSkill(int tid, int evolutionLevel) {
    if (evolutionLevel < 1) return;
    const auto evolution = DragonRules::getEvolution(tid, evolutionLevel);
    // A level may have no entry, or an entry without a skill. Both end here, before a section is
    // added, so no empty heading appears.
    if (!evolution || evolution->skill_id == 0) return;
    const Ref<Widget> section = _card.add("wt_evoItem");
    section->find<Label>("lab1")->setText(lang(kEvolutionSkill));
    section->find<RichLabel>("rlab_des")->setText(ChatUtil::forDarkGround(HeroSkillVo(evolution->skill_id).getDes()));
    section->restack(Fit::Self);
}

void DragonStoneTipsView::addActions(const ItemVo& ball, const ItemId& id) {
    const int tid = ball.getTID();
    // Decides both the label and the state of the middle button. Off this line the button reads as
    // an upgrade and works only if the config names a next ball; a next_id of 0 disables it.
    const bool isOnEvolutionLine = ball.getDragonBallCanEvo() || ball.getDragonBallCanEvoUnlock();
    // The actions copy tid and id and capture neither the view nor the ball, so they don't depend
    // on either still existing when they run.
    const auto decompose = [tid, id] { DragonController::get().openDragonBallDecomposeView(tid, id); };
    const auto grow = [tid, id] {
        DragonController::get().openDragonBallUpgradeView(
            {.type = DragonDefine::UpgradeType::Bag, .tid = tid, .itemId = id});
    };
    const auto inlay = [] { HeroController::get().openHeroBagView(HeroBagPage::Dragon, kDragonTab); };
    addButtons({{lang(kDecompose), detached(decompose)},
                {.label = lang(isOnEvolutionLine ? kEvolve : kUpgrade),
                 .onPress = detached(grow),
                 .isEnabled = isOnEvolutionLine || ConfigManager::getDragonBallConfig(tid)->next_id != 0},
                {lang(kInlay), detached(inlay)}});
}
