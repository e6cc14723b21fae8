/*
 * Lists the configured artifacts for a line-up and lets the player choose one. Each row is filled
 * from the player's own artifact, but if a team of the choice belongs to the fair contest, the
 * level and the skill come from EquityPVPController instead. The picking itself lies in the base
 * class, which gets its wording from the two overrides at the end.
 */
#include "package/artifact/view/ArtifactWearsView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/chat/ChatUtil.h"
#include "package/common/CommonTexts.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kLevel{37033};
constexpr int kDescriptionWidth = 80;
constexpr auto kMagicFlag = "ui/common/star_purple";

}  // namespace

void ArtifactWearsView::active(const TeamCompanionChoice& choice) {
    startChoice(choice);
    // The rows read the choice through getChoice, so startChoice has to come before the list is
    // filled. The ids come from the configuration, so artifacts not yet activated are listed too.
    find<List>("pgv_artifacts")
        ->setItems(mapped(ConfigManager::getArtifactCfg(), &ConfigRow<ArtifactCfg>::key),
                   [this](Widget& row, int artifactId) { refreshItem(row, artifactId); });
}

void ArtifactWearsView::refreshItem(Widget& row, int artifactId) {
    const Ref<ArtifactVo> artifact = ArtifactController::get().getModel().getArtifactVoByID(artifactId);
    // A single fair team among those of the choice is enough to switch the whole row to fair
    // values.
    const bool isFair = std::ranges::any_of(getChoice().teams, &FormationDefine::isEquityType);
    const bool isUsable = isFair || (artifact && artifact->getIsActivate());
    showChoice(row, artifactId, isUsable);
    if (!artifact) return;

    const EquityPVPController& fair = EquityPVPController::get();
    const auto icon = row.find("wt_icon");
    PropItem::createItem(icon, ItemCount{artifact->getMagicItemID(), 1}, {.isShowTips = false, .fit = true});
    icon->setGray(!isUsable);
    UIUtil::setCustomTagVisible(icon, artifact->getArtifactIsMagic(), kMagicFlag);
    row.find<Label>("lab_name")
        ->setText(ConfigManager::getItemConfig(artifact->getCfg().item_id)->name + " " +
                  lang(kLevel, isFair ? fair.getArtifactLv() : artifact->getLvl()));
    // An own artifact of level 12 still shows the contest's level and skill in a fair team, so the
    // row tells what will really count there.
    const auto skill = ConfigManager::getHeroSkillConfig(
        isFair ? artifact->getSkillIDByLv(fair.getCurEquityArtifactSkillLv()) : artifact->getSkillID());
    row.find<RichLabel>("rlab_desc")
        ->setText(skill ? lang(CommonText::kAlignLeft, ChatUtil::GetShortName(skill->des, kDescriptionWidth)) : "");
}

std::string ArtifactWearsView::getTeamMark(int number) const {
    return worded("队伍{}装配", number);
}

std::string ArtifactWearsView::getMoveQuestion() const {
    // Warns that the artifact is worn by another team and will be taken off there if the player
    // agrees.
    return reworded("其他队伍中已装配了该神兵，若要在此队伍中装配，则系统会自动卸下其他队伍中的该神兵，是否确定？");
}
