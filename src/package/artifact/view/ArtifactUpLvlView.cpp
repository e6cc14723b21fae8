/*
 * Runs the screen that develops an artifact, with three tabs over a shared state container and a
 * page object for each. Changing the artifact stops automatic levelling before the page, the
 * refine attributes and the red dots are drawn again. Automatic levelling repeats the level page's
 * attempt on a timer until an attempt fails, a level is gained, the link is lost, the player stops
 * it or another artifact is chosen.
 */
#include "package/artifact/view/ArtifactUpLvlView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/artifact/ArtifactScreens.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/hero/model/HeroDefine.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/tips/TipsController.h"
#include "platform/net/CNetWork.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kSealsLocked{15206};
constexpr int kSealsFromLevel = 3;
constexpr double kAttemptInterval = 1;

ArtifactModel& model() {
    return ArtifactController::get().getModel();
}

/// The rates that all heroes share come before the others.
bool isMainRate(int attr) {
    // A range test, so it relies on the main rates having consecutive numbers in ATTR.
    return attr >= ATTR::ATK_RATE && attr <= ATTR::SPEED_RATE;
}

}  // namespace

void ArtifactUpLvlView::bindAllEvents() {
    onClick("btn_allUpLvl", &ArtifactUpLvlView::startAutomatic);
    onClick("btn_stopUpLvl", &ArtifactUpLvlView::stopAutomatic);
    onClick("btn_seal", &ArtifactUpLvlView::openSeals);
    onClick("btn_magically", [this] { ArtifactController::get().openArtifactMagicView(_id); });
    onClick("img_detail", [this] { Game().UI.openUI(UI::ArtifactRefineAttrView, _id); });
}

void ArtifactUpLvlView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateArtifact, &ArtifactUpLvlView::refresh);
    addGlobalEventHandler(Event::ArtifactUpLvlSucc, &ArtifactUpLvlView::stopAutomatic);
    // Red dots have events of their own, because refresh does not touch them.
    addGlobalEventHandlers(&ArtifactUpLvlView::showRedDots, Event::ArtifactRed, Event::ArtifactMagicChange);
    // The sworn hall reports several kinds of update; only a change of its level redraws the page.
    addGlobalEventHandler(Event::UpdateSwornHallLv, [this](SwornHallUpdateType type) {
        if (type == SwornHallUpdateType::level_change) showPage();
    });
}

void ArtifactUpLvlView::setUp() {
    _tabs->show({.onChosen = whileAlive([this] { showPage(); })});
    openUIEffectAction(find("wt1"), LEFT_TO_RIGHT);
}

void ArtifactUpLvlView::active(int artifactId) {
    find("btn_magically")->setVisible(model().getArtifactMagicIsOpen());
    find("wt_ways")->restack();
    changeArtifact(artifactId);
}

void ArtifactUpLvlView::changeArtifact(int artifactId) {
    _id = artifactId;
    // Comes first, so that a running timer does not go on to level the artifact just chosen.
    stopAutomatic();
    refresh();
    showRedDots();
}

void ArtifactUpLvlView::refresh() {
    showPage();
    showRefineAttrs();
}

void ArtifactUpLvlView::showPage() {
    const Ref<ArtifactVo> artifact = model().getArtifactVoByID(_id);
    if (!artifact) return;
    // One number serves as tab, container state and index into _pages, so all three must keep the
    // same order. Before any choice it is 0.
    const int page = _tabs->getChosen().value_or(0);
    find<StateContainer>("sc1")->setState(page);
    _pages[page]->show(artifact);
}

/// Of the leading artifact, whichever is shown: its attributes are the ones that count.
void ArtifactUpLvlView::showRefineAttrs() {
    const Ref<ArtifactVo> leading = model().getArtifactVoByID(ArtifactDefine::kLeadingId);
    if (!leading) return;
    AttrValues types;
    // Collects the attributes of every refine level, so those still to be gained have a row too.
    // Only the types are used from this list; the values shown come from total.
    for (const auto& [level, refine] : leading->getCfg().artifact_refine) addAttrValues(types, refine.refine_att);
    // False sorts before true, so main rates lead even where another attribute has a lower number;
    // within each group the number decides.
    sortBy(types, [](const AttrValue& attr) { return std::pair(!isMainRate(attr.type), attr.type.value); });
    const AttrValues total = ArtifactRules::getRefineAttrs(leading->getCfg(), leading->getRefineLv());
    find<List>("pgv_attr")->setItems(types, [total](Widget& row, const AttrValue& attr) {
        showAttrRow(row, attr.type, setAttrPercentStr(attr.type, static_cast<double>(attrValueOf(total, attr.type))));
    });
}

void ArtifactUpLvlView::showRedDots() {
    // The first two checks depend on the artifact shown; the refine, magic and seal checks take no
    // id and give the same answer for whichever is open.
    _tabs->setRedDot(0, model().checkArtifactUpLvlRed(_id));
    _tabs->setRedDot(1, model().checkArtifactSkillUpLvlRed(_id));
    _tabs->setRedDot(2, model().checkArtifactRefineRed());
    UIUtil::setRedDocVisible(find("btn_magically"), model().checkArtifactMagicRed());
    UIUtil::setRedDocVisible(find("btn_seal"), model().checkArtifactSealRed());
}

// The first attempt is made at once, and if it fails neither the timer nor the running state
// starts. After that there is one attempt each second.
void ArtifactUpLvlView::startAutomatic() {
    if (!_level->attempt()) return;
    _level->setRunning(true);
    // After a lost link the bag is empty until its items have come again.
    _attempts = setTimer(kAttemptInterval, [this, link = CNetWork::get().getEndedLinks()] {
        // The link count is the one from the start. If it was 2 and is now 3, the test stops the
        // run before another attempt is made.
        if (link != CNetWork::get().getEndedLinks() || !_level->attempt()) stopAutomatic();
    });
}

// May be called when nothing runs, as on every change of artifact: the handle is then 0 and only
// the page's running state is set again.
void ArtifactUpLvlView::stopAutomatic() {
    if (_attempts) killTimer(std::exchange(_attempts, 0));
    _level->setRunning(false);
}

void ArtifactUpLvlView::openSeals() {
    const Ref<ArtifactVo> artifact = model().getArtifactVoByID(_id);
    if (!artifact) return;
    // Level 2 gets the tip; from level 3 on the seal screen opens.
    if (artifact->getLvl() < kSealsFromLevel) return TipsController::get().showTips(kSealsLocked);
    ArtifactController::get().openArtifactTraceView(_id);
}
