/*
 * Fills the screen of one element's temple with its tries, boss and stages, and sends the fight
 * and sweep requests. `active` stores the element in `_type` first, since the drawing methods and
 * the requests read it, then paints what the model already holds and asks for the stage progress.
 * Later changes arrive as events: new tries redraw the counter and the sweep controls, new
 * progress redraws the stages and the sweep controls. The boss is drawn only by `active`.
 */
#include "package/eletemple/view/EleTempleTypeView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/TriesRow.h"
#include "package/eletemple/EleTempleController.h"
#include "package/eletemple/EleTempleEvents.h"
#include "package/eletemple/model/EleTempleModel.h"
#include "package/eletemple/model/vo/EleTempleVo.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationDefine.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kAskToSweepAll{616115};
constexpr std::size_t kAwardsShown = 2;

EleTempleModel& model() {
    return EleTempleController::get().getModel();
}

}  // namespace

void EleTempleTypeView::bindAllEvents() {
    onClick("btn_add", [] { EleTempleController::get().reqBuy(); });
    onClick("btn_sweepAll", &EleTempleTypeView::sweepAll);
}

void EleTempleTypeView::addAllGlobalEventHandler() {
    // The sweep controls are redrawn as well, because the button is enabled only while tries are
    // left.
    addGlobalEventHandler(Event::EleTempleCountChange, [this] {
        showTries();
        showOnekey();
    });
    addGlobalEventHandler(Event::EleTempleDupProgressChange, [this] {
        showStages();
        showOnekey();
    });
}

void EleTempleTypeView::active(const EleTempleTypeArgs& args) {
    _type = args.type;
    setPanelBg(PathUtil::getJpgPath(fmt::format("element_bg_{}", _type)));
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    showTries();
    showOnekey();
    showStages();
    // Without a record the boss widgets stay untouched, while `showStages` empties its list.
    if (const Ref<EleTempleVo> temple = model().getEleTempleVo(_type)) showBoss(*temple);
    EleTempleController::get().reqDupProgressInfo(_type);
}

void EleTempleTypeView::showTries() {
    ::showTries(*find("wt_tries"), model().getCount(), EleTempleDefine::MAX_NUM, model().getBuyCount());
}

void EleTempleTypeView::showOnekey() {
    // The two widgets exclude each other: either the sweep is offered or its replacement is shown.
    // Tries do not decide this, only whether the button can be pressed.
    find("wt_onekey")->setVisible(model().getCanOnekeySweep());
    find("img_noOnekey")->setVisible(!model().getCanOnekeySweep());
    setWidgetEnabled(find("btn_sweepAll"), model().getCount() > 0);
}

void EleTempleTypeView::showBoss(const EleTempleVo& temple) {
    find("img_title")->setPicture(fmt::format("element_title_bg_{}.png", _type));
    find<Label>("lab_boss")->setText(temple.getEleName() + " " + temple.getBossName());
    find<Label>("lab_rest")->setText(temple.getRestDes());
    find("img_boss")->setPicture(PathUtil::getHeroBustPath(temple.getBossTid()));
    const auto skills = temple.getBossSkillList();
    const std::vector<Ref<Widget>> places = findNumbered("wt_skill");
    // The layout sets the limit. With 3 places and 2 skills the third place is hidden; with 4
    // skills the last is left out. The second test keeps `skills[i]` within range.
    for (std::size_t i = 0; i < places.size(); ++i) {
        places[i]->setVisible(i < skills.size());
        if (i < skills.size()) PropSkill::createHead(places[i], skills[i]);
    }
}

void EleTempleTypeView::showStages() {
    const Ref<EleTempleVo> temple = model().getEleTempleVo(_type);
    find<List>("pgv_stages")
        ->setItems(temple ? temple->getDupList() : std::vector<EleDupVo>{},
                   [this](Widget& row, const EleDupVo& stage, int index) { fillStage(row, stage, index); });
}

void EleTempleTypeView::fillStage(Widget& row, const EleDupVo& stage, int index) {
    // Rows are indexed from 0 but numbered from 1 for the player.
    row.find<Label>("lab_index")->setText(index + 1);
    row.find<Label>("lab_fight")->setText(stage.fight);
    row.find<StateContainer>("sc_state")->setState(static_cast<int>(stage.state));
    row.find("img_first")->setVisible(stage.state != EleDupState::Passed);
    // A copy, so that cutting it to `kAwardsShown` leaves the awards of the stage whole.
    ItemCounts awards = stage.awards;
    if (awards.size() > kAwardsShown) awards.resize(kAwardsShown);
    showAwards(row.find("wt_awards"), awards);

    // Holds the element and the stage id by value, so a later tap does not depend on `stage`,
    // which is only a reference.
    const auto start = [type = _type, dupId = stage.id](bool isSweep) {
        EleTempleController::get().reqChallenge(type, dupId, isSweep);
    };
    // A fight is requested only from the callback of the formation screen; a sweep needs no
    // formation and is requested at once.
    onClick(row.find("btn_fight"), [start] {
        FormationController::get().openFormationView2(Formation_Tab_Type::Ele,
                                                      detached([start](bool /*skip*/) { start(false); }));
    });
    onClick(row.find("btn_sweep"), [start] { start(true); });
}

void EleTempleTypeView::sweepAll() {
    const Ref<EleTempleVo> temple = model().getEleTempleVo(_type);
    if (!temple) return;
    // Tries go to unpassed stages first and the rest is named separately in the question. With 5
    // tries and 3 unpassed stages the text gets 5, 3 and 2; with 2 tries it gets 2, 2 and 0, as
    // the minimum keeps the rest from going negative.
    const int tries = model().getCount(), newStages = std::min(temple->countUnpassed(), tries);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToSweepAll, tries, newStages, tries - newStages),
        detached([type = _type] { EleTempleController::get().reqOnekey(type); }));
}
