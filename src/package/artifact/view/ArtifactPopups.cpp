/*
 * Fills four pop-ups about an artifact: its full development, its activation, a gained level and
 * the effects of its skill levels. Each looks the artifact up in the model as it opens and closes
 * at once if there is none; otherwise it writes its texts and rows in a single pass and does not
 * follow later changes. Effects and figures started on opening are kept in members, so that
 * deactive can remove them.
 */
#include "package/artifact/view/ArtifactPopups.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/view/ArtifactFigure.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/common/GrowthRows.h"
#include "package/hero/HeroCalculate.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kFullRefine{15214}, kOfAllHeroes{15221}, kAtSkillLevel{15222};
constexpr TextId kActivated{15040}, kLeveledUp{15053}, kLevel{37033};
constexpr TextId kReachedEffect{15225}, kLaterEffect{15226};
constexpr auto kReachedColor = "#67de45", kLaterColor = "#bfb299";
constexpr Vec2 kActivatedTitle{100, 55};

// Null for an id the model does not know, so callers must test the result.
Ref<ArtifactVo> findArtifact(int id) {
    return ArtifactController::get().getModel().getArtifactVoByID(id);
}

// Takes a plain function pointer, so only a function or a lambda without captures fits. The row
// handler copies that pointer and does not refer to the parameter. lab_name is written after
// showAttrRow so that the name with its prefix is the one that stays.
void showGains(const Ref<List>& list, const AttrValues& attrs, std::string (*text)(int, double)) {
    list->setItems(attrs, [text](Widget& row, const AttrValue& attr) {
        showAttrRow(row, attr.type, "+" + text(attr.type, static_cast<double>(attr.value)));
        row.find<Label>("lab_name")->setText(lang(kOfAllHeroes) + getAttrName(attr.type));
    });
}

}  // namespace

// Takes levels, attributes and effects from the config's maxima, not from what the player has
// reached. With a top level of 30 the title reads "Name(+30)" followed by the refine text, even if
// the artifact is still at level 1.
void ArtifactTipsView::active(int artifactId) {
    const Ref<ArtifactVo> artifact = findArtifact(artifactId);
    if (!artifact) return close();
    const ArtifactCfg& cfg = artifact->getCfg();
    find<Label>("lab_name")
        ->setText(
            worded("{}(+{}){}", artifact->getName(), cfg.getTopLevel(), lang(kFullRefine, cfg.getTopRefineLevel())));
    PropItem::createItem(find("wt_item"), ItemCount{cfg.item_id, 1}, {.fit = true});
    find<RichLabel>("rlab_desc")
        ->setText(lang(CommonText::kAlignLeft, lang(ConfigManager::getItemConfig(cfg.item_id)->desc)));
    // The lambda narrows the call to the two arguments that showGains passes; getAttrStr fits as
    // it is.
    showGains(find<List>("pgv_attrs"), cfg.max_att,
              [](int attr, double value) { return setAttrPercentStr(attr, value); });
    showGains(find<List>("pgv_refine"), cfg.refine_max_att, &HeroCalculate::getAttrStr);
    find<List>("pgv_effects")
        ->setItems(ArtifactRules::getDeepenedEffects(cfg),
                   [](Widget& row, const ArtifactRules::DeepenedEffect& effect) {
                       row.find<Label>("lab_effect")->setText(lang(effect.text));
                       row.find<Label>("lab_level")->setText(lang(kAtSkillLevel, effect.level));
                   });
}

// The title effect and the figure are stored in members because they outlive this call and have to
// be taken down in deactive.
void ArtifactActivateSuccView::active(int artifactId) {
    const Ref<ArtifactVo> artifact = findArtifact(artifactId);
    if (!artifact) return close();
    find<Label>("lab_activated")->setText(lang(kActivated));
    _title = addUITitleEffect2(*find("wt_title"), "E10017_QM", kActivatedTitle);
    _figure = addArtifactFigure(*find("wt_figure"), *artifact);
    _figure->playCustom(SpineAnimationRo::ActionName::action_2);
    _figure->setEffect(Shader::TYPE_NONE);
    find<Label>("lab_name")->setText(artifact->getName());
    showAttrSlots(*find("wt_attrs"), artifact->getAttrList(), attrValueText);
    find("wt_body")->restack();
}

void ArtifactActivateSuccView::deactive() {
    removeTitleEffect(_title);
    // The figure is null if active closed early. Emptying the member before destroying the figure
    // keeps a second call from destroying it again.
    if (_figure) std::exchange(_figure, nullptr)->destroy();
}

// Needs no id, because it reports on the leading artifact alone. The earlier values come from the
// model's last level and last attributes, so those must still describe the state before the gain
// when this opens.
void ArtifactUpLvlSuccView::active() {
    const Ref<ArtifactVo> artifact = findArtifact(ArtifactDefine::kLeadingId);
    if (!artifact) return close();
    const auto title = find("wt1");
    _title = addUITitleEffect(*title, "E10006_QM");
    find<Label>("lab_name")->setText(lang(kLeveledUp));
    // The level makes the first row and the attributes follow in their current order.
    std::vector<GrowthValue> growth{
        {.before = lang(kLevel, artifact->getLastLvl()), .after = lang(kLevel, artifact->getLvl())}};
    // Runs over the current attributes, so one that was only in the earlier list gets no row. A
    // rise from 120 to 150 gives the attribute's name with 120 on the left and 150 on the right.
    for (const AttrValue& attr : artifact->getAttrList()) {
        const AttrValue before{attr.type, attrValueOf(artifact->getLastAttrList(), attr.type)};
        growth.push_back({.before = getAttrName(attr.type) + "  " + attrValueText(before),
                          .after = attrValueText(attr),
                          .icon = getAttrIconPath(attr.type)});
    }
    showGrowth(find("wt_growth"), growth);
}

void ArtifactRefineAttrView::active(int artifactId) {
    const Ref<ArtifactVo> artifact = findArtifact(artifactId);
    if (!artifact) return close();
    // The skill level is copied when the list is filled, so rows are judged by the level at
    // opening.
    find<List>("pgv_effects")
        ->setItems(ArtifactRules::getDeepenedEffects(artifact->getCfg()),
                   [reached = artifact->getSkillLvl()](Widget& row, const ArtifactRules::DeepenedEffect& effect) {
                       // An effect counts from its own level on: at skill level 3 the effects of
                       // levels 2 and 3 are reached and that of level 5 is not. Wording and colour
                       // both follow this one test.
                       const bool isReached = effect.level <= reached;
                       const auto label = row.find<Label>("lab_effect");
                       label->setText(lang(isReached ? kReachedEffect : kLaterEffect, effect.level, lang(effect.text)));
                       label->setTextColor(ColorUtil::parseStr(isReached ? kReachedColor : kLaterColor));
                   });
}
