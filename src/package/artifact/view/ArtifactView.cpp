/*
 * Shows one chosen artifact as a figure with a title, and hosts beneath it either the unlock page
 * or the development page. Opening the view picks the artifact, puts up the fitting page and then
 * draws the figure, in that order, because the later steps read the _artifact stored by the first.
 * Turning to a neighbour passes the new id to the hosted page, so both show the same artifact.
 * Growth events play an effect or rewrite the title, while an activation runs the whole choice
 * again.
 */
#include "package/artifact/view/ArtifactView.h"

#include "base/Numbers.h"
#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/view/ArtifactFigure.h"
#include "package/artifact/view/ArtifactUnlockView.h"
#include "package/artifact/view/ArtifactUpLvlView.h"
#include "package/common/AttrTexts.h"
#include "package/common/HelpButton.h"
#include "package/hero/HeroCalculate.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"

namespace {

constexpr TextId kHelp{15032}, kRefineSuffix{15058}, kRefine{12800};
constexpr auto kGrowth = "E51119_QM";
constexpr double kGrowthHeight = 75;
/// Of the figure and all that stands around it, as the layout has it.
constexpr double kStageHeight = 400;

ArtifactModel& model() {
    return ArtifactController::get().getModel();
}

}  // namespace

void ArtifactPage::setUpFrame() {
    // The room is worked out from kStageHeight, so a stage of another height in the layout needs
    // that constant changed with it.
    FrameGeometry::cover(*find("wt_page"), FrameGeometry::betweenBars(kStageHeight));
}

void ArtifactView::bindAllEvents() {
    // The list is walked forward by the left arrow.
    onClick("btn_left", [this] { turn(1); });
    onClick("btn_right", [this] { turn(-1); });
    onClick("btn_artifact", [] { ArtifactController::get().openArtifactListView(); });
    onClick(_stand, [this] {
        // _artifact is read at the click, not at binding, so the tips follow each turn; with none
        // chosen the click does nothing.
        if (_artifact) ArtifactController::get().openArtifactTipsView(_artifact->getID());
    });
    bindHelpButton(find("btn_help"), kHelp);
}

void ArtifactView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ArtifactActiveSucc, &ArtifactView::onActivated);
    addGlobalEventHandler(Event::RefineLvChagne, &ArtifactView::onRefined);
    // The first tells of the leading artifact, before the others have their new values.
    addGlobalEventHandlers(&ArtifactView::setArtifactNameAndLvl, Event::ArtifactLvlChange, Event::UpdateArtifact);
    // A magic change redraws the figure as well, where a change of level only rewrites the title.
    addGlobalEventHandler(Event::ArtifactMagicChange, &ArtifactView::refreshArtifactInfo);
    addGlobalEventHandlers(&ArtifactView::playGrowth, Event::ArtifactSkillUpLvlSucc, Event::ArtifactLuckyAdd);
}

void ArtifactView::setUp() {
    openUIEffectAction(find("wt_main"), LEFT_TO_RIGHT);
}

std::string ArtifactView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_68");
}

void ArtifactView::active(std::optional<int> artifactId) {
    choose(artifactId);
    setPageVisible();
    refreshArtifactInfo();
}

void ArtifactView::deactive() {
    // The member is emptied before the figure is destroyed, so a later refresh can't destroy it
    // twice.
    if (_figure) std::exchange(_figure, nullptr)->destroy();
    Game().UIEffect.removeSpine(*_stand, kGrowth);
}

/// Without an id, the artifact that is being activated or, once all are, the first of the highest level.
void ArtifactView::choose(std::optional<int> artifactId) {
    _artifactList = model().getActivateArtifactList();
    _artifact = artifactId ? model().getArtifactVoByID(*artifactId) : nullptr;
    // An id that the model doesn't know falls back to the default choice too. With an empty list
    // _artifact stays null, and the drawing methods check for that.
    if (_artifact || _artifactList.empty()) return;
    // Among equals max_element gives the first: levels 3, 7, 7 choose the second entry. The
    // pointer leads into _artifactList, which must not change before the copy below.
    const Ref<ArtifactVo>* ofNote =
        model().getAllArtifactIsActivate()
            ? &*std::ranges::max_element(_artifactList, {}, [](const auto& each) { return each->getLvl(); })
            : findBy(_artifactList, &ArtifactVo::getIsActivateIng, true);
    _artifact = ofNote ? *ofNote : _artifactList.front();
}

void ArtifactView::setPageVisible() {
    if (!_artifact) return;
    const auto host = [this](auto page, UIName other) {
        // The two pages exclude each other, so the other one is closed first, as when the last
        // artifact has just been activated.
        if (_page && _page->getName() == other) {
            _page = nullptr;
            Game().UI.closeUI(other);
        }
        // A page already on screen only learns the new id; otherwise it is opened afresh.
        if (_page && _page->isShow()) return _page->changeArtifact(_artifact->getID());
        _page = Game().UI.openUI(page, _artifact->getID(), refOf(*this)).template as<ArtifactPage>();
    };
    if (model().getAllArtifactIsActivate())
        host(UI::ArtifactUpLvlView, UI::ArtifactUnlockView);
    else
        host(UI::ArtifactUnlockView, UI::ArtifactUpLvlView);
}

void ArtifactView::refreshArtifactInfo() {
    if (_figure) std::exchange(_figure, nullptr)->destroy();
    find("wt_stage")->setVisible(static_cast<bool>(_artifact));
    if (!_artifact) return;
    for (const auto arrow : {"btn_left", "btn_right"}) find(arrow)->setVisible(_artifactList.size() > 1);
    _figure = addArtifactFigure(*_stand, *_artifact);
    _figure->setEffect(Shader::TYPE_NONE);  // here a flag marks one that is not yet activated
    find("img_flag")->setVisible(!_artifact->getIsActivate());
    find<Picturebox>("img_effect")->setPicture(fmt::format("hallow_effect{}.png", _artifact->getID()));
    setArtifactNameAndLvl();
}

void ArtifactView::setArtifactNameAndLvl() {
    if (!_artifact) return;
    std::string title = _artifact->getName();
    if (model().getAllArtifactIsActivate()) title = worded("{}+{}", title, _artifact->getLvl());
    find<Label>("lab_name")->setText(title + lang(kRefineSuffix, lang(kRefine), _artifact->getRefineLv()));
}

void ArtifactView::turn(int by) {
    const int count = static_cast<int>(_artifactList.size());
    const std::optional<int> index = indexOf(_artifactList, _artifact);
    if (count < 2 || !index) return;
    // floorMod wraps at both ends: of 5 artifacts, index 0 turned by -1 gives 4, and index 4
    // turned by 1 gives 0.
    _artifact = _artifactList[floorMod(*index + by, count)];
    refreshArtifactInfo();
    if (_page) _page->changeArtifact(_artifact->getID());
}

void ArtifactView::onActivated(int artifactId) {
    // Choosing again without an id moves on to the next artifact of note, and switches the page if
    // this was the last one to activate.
    active({});
    Game().UI.openUI(UI::ArtifactActivateSuccView, artifactId);
}

void ArtifactView::onRefined(int refineLv) {
    const Ref<ArtifactVo> leading = model().getArtifactVoByID(ArtifactDefine::kLeadingId);
    std::string gains;
    // Builds one line for each attribute of the reached refine level; the break goes before every
    // line but the first.
    for (const AttrValue& attr : getOr(leading->getCfg().artifact_refine, refineLv).refine_att)
        gains += (gains.empty() ? "" : "<br/>") +
                 worded("{}+{}", getAttrName(attr.type),
                        HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value)));
    TipsController::get().showTips(ColorUtil::getGreenTxt(gains));
    playGrowth();
    setArtifactNameAndLvl();
}

void ArtifactView::playGrowth() {
    // The old effect is taken away first, so growth in quick succession doesn't pile up effects on
    // the stand.
    Game().UIEffect.removeSpine(*_stand, kGrowth);
    Game().UIEffect.addSpineRo(*_stand, kGrowth, {.offset = {0, kGrowthHeight}});
}
