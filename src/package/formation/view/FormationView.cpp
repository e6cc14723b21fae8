/*
 * Runs the editor from opening to closing: it builds the tabs, loads a draft for the chosen team
 * and clears everything again. A tab choice sets `_selectTabIndex` and calls `updateInfo()`, which
 * gets the draft, creating it on first use, and redraws companions, grid and list. Server updates
 * come in through the same `updateInfo()`. `_args` and `_drafts` are the state that the other
 * steps share, and both last for one opening only.
 */
#include "package/formation/view/FormationView.h"

#include "core/Audio.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CampFilter.h"
#include "package/dragon/DragonEvents.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepEvents.h"

namespace {

using FormationDefine::Formation_Type_DATA;

constexpr TextId kTabLocked{11138}, kFightStartsIn{31380};
constexpr ParamId<int> kSkipFightLevel{315};

}  // namespace

FormationModel& FormationView::getModel() {
    return FormationController::get().getModel();
}

void FormationView::bindAllEvents() {
    onClick(_save, &FormationView::handleSaveData);
    onClick(_oneKey, &FormationView::handleOneKeyBtnClick);
    onClick(_battle, &FormationView::handleBattleBtnClick);
    onClick(_next, &FormationView::handleNextBtnClick);
    onClick("btn_showCondition", &FormationView::showCondition);
    CampFilter::bind(*find("wt_property"), whileAlive([this](CAMP camp) { onClickCamp(camp); }));
    bindGridEvents();
    bindCompanionEvents();
}

void FormationView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::FORMATION_DATA_UPDATE, [this](const FormationChange& change) {
        if (!change.isUpdate) return;
        // Ends a running drag before the redraw changes the heads that it started from.
        cancelTouch();
        updateInfo();
    });
    addGlobalEventHandler(Event::UPDATE_ALTERNATE_LIST, &FormationView::updateAlternatePos);
    addGlobalEventHandler(Event::DRAGON_SLOT_UPDATE, &FormationView::refreshDragonSkill);
    addGlobalEventHandler(Event::UpdateFightEndTimer, [this](const UncommonFightCountdown& countdown) {
        // The countdown concerns only a stage fight with matching; other openings ignore the
        // event.
        if (_args.type != Formation_Tab_Type::Stage || !_args.matching) return;
        _countdown->setText(lang(kFightStartsIn, countdown.endTime));
        _countdown->setVisible(true);
    });
}

// The order matters: the later steps read `_args`, the strip needs the tabs from `initTabData()`,
// and `restack()` must see the button visibility set just before it.
void FormationView::active(const FormationArgs& args) {
    _args = args;
    initTabData();
    initTabItem();
    initFilter();
    refreshBottomBtnState();
    _bottom->restack();
    _skipNode->setVisible(args.type == Formation_Tab_Type::Expedition &&
                          KingData::get().getLevel() >= ConfigManager::getSystemParam(kSkipFightLevel));
    fireGlobalEvent(Event::UPDATE_MAIN_CHAT_VIEW_VISIBLE, false);
    // The tap that opens the editor advances the tutorial only afterwards.
    delayCallback(0, [this] { checkGuide(); });
}

// Resets the state by hand so that the next opening does not inherit it. Edits that were not saved
// are lost with `_drafts`.
void FormationView::deactive() {
    if (LoginController::get().getModel().getIsConnected()) fireGlobalEvent(Event::UPDATE_MAIN_CHAT_VIEW_VISIBLE, true);
    cancelTouch();
    _cardLayer->destroyChildren();
    // Closing while a card flies must not leave the next opening deaf to clicks.
    _canClick = true;
    _countdown->setVisible(false);
    _heroes->setItemCount(0);
    _heroList.clear();
    _allHeroList.reset();
    _chooseCamp = CAMP::Any;
    _selectTabIndex.reset();
    _drafts.clear();
    _awaitingServer.clear();
    _cacheHeroFightDic.clear();
    _args = {};
}

void FormationView::initTabData() {
    _tabs = mapped(FormationDefine::getTabList(_args.type), [this](Formation_Type type) {
        return Tab{type, FormationDefine::getTabName(_args.type, type)};
    });
    _defaultIndex = 0;
}

void FormationView::initTabItem() {
    _tabStrip->show({.titles = mapped(_tabs, &Tab::name),
                     .start = _defaultIndex,
                     .sound = CommonSound::kTab,
                     .accepts = whileAlive([this](int index) { return checkTab(index); }),
                     .onChosen = whileAlive([this](int index) { chooseTab(index); }),
                     .onFill = whileAlive([this](Widget& tab, int index) { tab.setGray(isTabLocked(index)); })});
}

bool FormationView::isTabLocked(int index) const {
    const int funcId = Formation_Type_DATA(at(_tabs, index).type).funcId;
    // A `funcId` of 0 means that the tab depends on no feature and is open.
    return funcId != 0 && !FuncOpenController::get().isFuncOpen(funcId);
}

bool FormationView::checkTab(int index) const {
    if (!isTabLocked(index)) return true;
    const auto data = Formation_Type_DATA(_tabs[index].type);
    const auto feature = ConfigManager::getModuleOpenCfg(data.funcId);
    // The level falls back to 0 when the feature has no row in the table.
    TipsController::get().showTips(kTabLocked, feature ? feature->open_level : 0, data.tabName);
    return false;
}

void FormationView::chooseTab(int index) {
    // Set before `updateInfo()`, which finds the team through `getTabId()`.
    _selectTabIndex = index;
    updateInfo();
}

Formation_Type FormationView::getTabId() const {
    // `kNoTeam` stands both for no chosen tab and for a tab without a single team, so callers test
    // for it before they use a draft.
    return _selectTabIndex ? at(_tabs, *_selectTabIndex).type : kNoTeam;
}

// True only for types flagged `initFromMain` whose own line-up is missing or empty. One saved hero
// line-up is enough to stop the copying from `Main`.
bool FormationView::startsFromMain(Formation_Type type) const {
    if (type == kNoTeam || !Formation_Type_DATA(type).initFromMain) return false;
    const Ref<FormationVo> saved = getModel().getFormationByType(type);
    return !saved || saved->getIsEmpty();
}

// Can return null, either for `kNoTeam` or when the model has no line-up of the type.
Ref<FormationVo> FormationView::getStartingLineUp(Formation_Type type) const {
    if (type == kNoTeam) return nullptr;
    return getModel().getFormationByType(startsFromMain(type) ? Formation_Type::Main : type);
}

TeamDraft& FormationView::getDraft(Formation_Type type) {
    // An existing draft comes back untouched, which keeps edits across tab changes. The returned
    // reference stays valid while other drafts are added, as `std::map` does not move its
    // elements, but not beyond `deactive()`.
    const auto [entry, isNew] = _drafts.try_emplace(type);
    TeamDraft& draft = entry->second;
    if (!isNew) return draft;

    const Ref<FormationVo> start = getStartingLineUp(type), own = getModel().getFormationByType(type);
    draft.loadHeroes(start);
    // Heroes and companions may come from different line-ups. If the own one exists but is empty,
    // the heroes are taken from `Main` while artifact and beauty stay its own; only without an own
    // one do they follow the starting line-up.
    if (const Ref<FormationVo> companions = own ? own : start) {
        draft.artifactId = companions->getArtifactID();
        draft.beautyId = companions->getBeautyId();
    }
    return draft;
}

void FormationView::updateInfo() {
    const Formation_Type type = getTabId();
    if (type == kNoTeam) return;
    // Must be read before any call to `getDraft()`, which would create the entry and make this
    // false.
    const bool isFirstShown = !_drafts.contains(type);
    // `erase()` returns 1 only for a type waiting for the server, so its heroes are replaced once
    // and later edits survive further updates. Artifact and beauty are left alone.
    if (_awaitingServer.erase(type)) getDraft().loadHeroes(getStartingLineUp(type));
    // Saves a team copied from `Main` on its first display. Later calls in the same opening find
    // the draft and do not save again.
    if (isFirstShown && startsFromMain(type)) saveData(FormationSaveFlag::Implicit);
    updateCompanions();
    updateFormation();
    refreshSelectHero();
}
