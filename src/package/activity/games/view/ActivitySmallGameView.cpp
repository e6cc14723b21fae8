/*
 * Shows the catching game and steers it: a start page, and a game page while a run is on. The
 * server's panel packet fills _panel, which names the game type and so the rules and pictures.
 * startGame() begins the SmallGame and switches on the updates; onUpdate() then advances it and
 * copies its state to the widgets until gameOver() cleans up. Catches and taps of a counted run go
 * to the server, whose answer sets the score on the screen.
 */
#include "package/activity/games/view/ActivitySmallGameView.h"

#include <cmath>

#include "base/Random.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/games/ActivityGamesController.h"
#include "package/activity/games/ActivityGamesEvents.h"
#include "package/common/Figures.h"
#include "package/global/GameData.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/maincity/MainCityEvents.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"
#include "platform/engine/Action.h"
#include "platform/qx/BitmapLabel.h"

namespace {

constexpr TextId kFreeRuns{603253}, kBestToday{603254}, kAllRuns{603255}, kAskToLeave{603257};
constexpr TextId kSeconds{612039}, kPoints{48025}, kNoRunLeft{17095};
// Used for the wording alone; left_challenge_times from the server decides whether a counted run
// may start.
constexpr int kRunsADay = 3;
constexpr AudioId kMusic{1006};

/// What taps or touches leave behind.
constexpr auto kTapEffect = "E0274_QM";
constexpr Vec2 kTapOffset{20, -70};
constexpr double kTileHeight = 2048;

}  // namespace

ActivitySmallGameView::ActivitySmallGameView(const ViewInit& init)
    : ActivityPage(init), _game(getRoot()->getHeight()) {}

// Needs _panel. For game type 1, "map1" with "jpg" gives smallgame/smallgame_1_map1.jpg.
std::string ActivitySmallGameView::getGamePicture(std::string_view name, std::string_view type) const {
    return fmt::format("smallgame/smallgame_{}_{}.{}", _panel->game_type, name, type);
}

HallLook ActivitySmallGameView::getLook() const {
    // The game type is unknown before the first packet, so refreshView() has the look refreshed
    // later.
    if (!_panel) return {};
    return {.background = PathUtil::getPngPath(fmt::format("smallgamebg_{}", _panel->game_type))};
}

/// In a run, a thing to tap may be anywhere.
std::vector<UIName> ActivitySmallGameView::getBarsInTheWay() const {
    if (!_game.isRunning()) return {};
    return {UI::MainUIBottomView, UI::MainUIChatView};
}

void ActivitySmallGameView::setUp() {
    FrameGeometry::cover(*find("wt_hud"), FrameGeometry::betweenBars());
    find<Checkbox>("cb_all")->setChecked(GameData::get().isSmallgameCheckSelected);
    // Both pages wait hidden for the first panel packet, because refreshView(), which shows one of
    // them, reads _panel.
    _startPage->setVisible(false);
    _gamePage->setVisible(false);
}

void ActivitySmallGameView::bindAllEvents() {
    onClick("btn_startGame", [this] {
        // A trial stays possible with no run left, so the other button does not ask.
        if (_panel->left_challenge_times <= 0) return TipsController::get().showTips(kNoRunLeft);
        startGame(false);
    });
    onClick("btn_tryPlay", [this] { startGame(true); });
    onClick("btn_awardPreView", &ActivitySmallGameView::openPreview);
    onClick("cb_all", [this] { GameData::get().isSmallgameCheckSelected = find<Checkbox>("cb_all")->isChecked(); });
    onClick("btnExit", &ActivitySmallGameView::leaveGame);
    // At the touch, for there is no time to lose.
    bindEvent(find("img_left"), WidgetEvent::TouchBegan, [this] { moveFigure(-1); });
    bindEvent(find("img_right"), WidgetEvent::TouchBegan, [this] { moveFigure(1); });
}

void ActivitySmallGameView::addAllGlobalEventHandler() {
    hear(Event::SMALL_GAME_INIT_DATA, [this](const SC_SMALL_GAME_PANEL& panel) {
        _panel = panel;
        refreshView();
    });
    hear(Event::SMALL_GAME_POINT_CHANGE, [this](const SC_SAMLL_GAME_ADD_SCORE& score) {
        // The total is the server's, not a sum made here. A score that arrives after the run is
        // dropped, so the 0 from gameOver() stays.
        if (_game.isRunning() && !_tryPlay) find<BitmapLabel>("blab_point")->setText(score.nowScore);
    });
}

void ActivitySmallGameView::deactive() {
    // Leaving the page ends a run just as the clock does, and a counted one is still reported.
    gameOver();
}

// The start page.

void ActivitySmallGameView::refreshView() {
    refreshLook();
    _startPage->setVisible(!_game.isRunning());
    _gamePage->setVisible(_game.isRunning());
    // A panel packet may also come in the middle of a run, so the game's state decides which page
    // is shown.
    if (_game.isRunning()) createGameScene();

    const int runs = _panel->left_challenge_times;
    find("btn_tryPlay.img_icon")->setPicture(getGamePicture("tryplay"));
    find("btn_awardPreView.img_icon")->setPicture(getGamePicture("awardpreaward"));
    find<Label>("lab_freeTime")->setText(lang(kFreeRuns, runs, kRunsADay));
    find<Label>("lab_histroyHigest")->setText(lang(kBestToday, _panel->today_top_score));
    find<Label>("rlab_playRemainderTimes")->setText(lang(kAllRuns, runs, runs));
    find("wt_allRuns")->setVisible(runs > 1);
}

void ActivitySmallGameView::openPreview() const {
    if (const auto row = ConfigManager::getSmallGameCfg(getActivityId()))
        Game().UI.openUI(UI::ActivityAwardPreviewView, {row->award_list});
}

// A run.

void ActivitySmallGameView::startGame(bool isTrial) {
    const auto rules = ConfigManager::getSmallGameDefine(_panel->game_type);
    if (!rules) return;
    _tryPlay = isTrial;
    // Has to come before refreshView(), which picks the page by isRunning() and builds the scene
    // from the new rules.
    _game.begin(*rules);
    refreshView();
    enableUpdate(true);
    Game().Audio.play(kMusic);
    if (!isTrial) ActivityGamesController::get().reqSmallGameChallenge(getActivityId());
    MainUIController::get().fitBars();
}

void ActivitySmallGameView::gameOver() {
    // Leaving may lead here twice, from leaveGame() and from deactive() as the hall closes. The
    // second call must not report another end.
    if (!_game.isRunning()) return;
    enableUpdate(false);
    _game.end();
    // The game holds no things now, so this destroys their pictures. One left over would be taken
    // for the thing with the same number in the next run.
    showItems();
    // Without this, after a run left in its first second, the next countdown would not show its
    // first picture anew.
    _preSeconds.reset();
    find<BitmapLabel>("blab_point")->setText(0);
    fireGlobalEvent(Event::MUSIC_CHANGE);
    // While the page closes, the hall around it may show another already.
    if (isActive()) refreshView();
    // Reads the flag and clears it at once. A trial sends nothing; a counted run sends its end
    // with the choice of the checkbox.
    if (!std::exchange(_tryPlay, false))
        ActivityGamesController::get().reqSmallGameEnd(getActivityId(), GameData::get().isSmallgameCheckSelected);
    MainUIController::get().fitBars();
}

void ActivitySmallGameView::leaveGame() {
    if (_tryPlay) return gameOver();
    // The run goes on behind the question. If its time runs out meanwhile, gameOver() does nothing
    // on the answer and the hall still closes.
    TipsController::get().openCustomTipsMessageView(lang(kAskToLeave), whileAlive([this] {
                                                        gameOver();
                                                        closeHall();
                                                    }));
}

void ActivitySmallGameView::onUpdate(double delta) {
    _game.advance(delta);
    showCountdown();
    find<Label>("lab_timeLabel")->setText(lang(kSeconds, _game.getTimeLeft()));
    // In the frame that uses up the time, advance() returns before anything moves, so no catch is
    // lost by leaving here.
    if (_game.isOver()) return gameOver();
    for (const SmallGameItem& item : _game.getCaught()) onCaught(item);
    showScenery();
    showItems();
}

void ActivitySmallGameView::createGameScene() {
    const SmallGameDefine& rules = _game.getRules();
    const bool hasFigure = rules.optType == OPT_TYPE::DROP_COLLISION;
    for (const char* tile : {"img_bg1", "img_bg2"}) find(tile)->setPicture(getGamePicture("map1", "jpg"));
    find("img_readyBg")->setPicture(getGamePicture("readybg"));
    for (const char* part : {"img_player", "img_left", "img_right"}) find(part)->setVisible(hasFigure);
    if (hasFigure && rules.playerEffect.empty()) _figure->setPicture(getGamePicture("player1"));
    if (hasFigure && !rules.playerEffect.empty())
        Game().UIEffect.addSpineRo(*_figure, rules.playerEffect, {.loop = true});
    if (_decorations.empty()) addDecorations();
    showScenery();
}

void ActivitySmallGameView::addDecorations() {
    // Walks rows and copies in the same order as SmallGame::placeDecorations(), since
    // showScenery() pairs the two lists by index.
    for (const SmallGameDecoration& row : _game.getRules().effectList) {
        for (int copy = 0; copy < row.num; ++copy) {
            const Ref<Widget> place = _map->createChild("wt_decoration");
            place->setZOrder(999);
            // Varies the size by up to 0.1, so a scale of 1 becomes 0.9 to 1.1.
            const double scale = row.scale + Random::get().between(-100, 100) / 1000.0;
            addSpineToNode(*place, row.effectName, {.scale = scale})->play();
            _decorations.push_back(place);
        }
    }
}

void ActivitySmallGameView::showCountdown() {
    constexpr double kShownFor = SmallGame::kCountdown + 0.3, kPopFrom = 4, kPopSeconds = 0.2;
    _countdown->setVisible(_game.getElapsed() <= kShownFor);
    const int second = static_cast<int>(_game.getElapsed());
    // The seconds are cut to 0, 1, 2 and 3, and the picture changes when that number does. The
    // last one stays for 0.3 seconds after play has begun.
    if (!_countdown->isVisible() || std::exchange(_preSeconds, second) == second) return;
    const Ref<Widget> picture = find("img_seconds");
    picture->setPicture(fmt::format("smallgame/smallgame_time_{}.png", second));
    picture->stopAllActions();
    picture->setScale(kPopFrom);
    picture->runAction(act::scaleTo(kPopSeconds, 1));
}

void ActivitySmallGameView::showScenery() {
    const Vec2 map = _game.getMap();
    const bool isVertical = _game.getRules().mapScrollDir == SmallGameDir::Vertical;
    const Vec2 tile = isVertical ? Vec2(0, kTileHeight) : Vec2(SmallGame::kWidth, 0);
    // Two tiles take turns. At map.y = -5000, 2.44 heights have passed, so the tiles go to 4096
    // and 6144 on the map, which is -904 and 1144 on the screen.
    const double passed = std::floor(isVertical ? -map.y / kTileHeight : -map.x / SmallGame::kWidth);
    _map->setPosition(map);
    find("img_bg1")->setPosition(tile * passed);
    find("img_bg2")->setPosition(tile * (passed + 1));
    for (std::size_t i = 0; i < _decorations.size(); ++i) _decorations[i]->setPosition(_game.getDecorations()[i]);
    // Sets the height alone, because moveFigure() glides the picture sideways.
    _figure->setPositionY(_game.getFigure().y);
}

// What there is to catch.

void ActivitySmallGameView::showItems() {
    for (const SmallGameItem& item : _game.getItems()) {
        Ref<Widget>& picture = _items[item.number];
        if (!picture) picture = createItem(item);
        picture->setPosition(item.position);
    }
    std::erase_if(_items, [this](const auto& shown) {
        if (findBy(_game.getItems(), &SmallGameItem::number, shown.first)) return false;
        shown.second->destroy();
        return true;
    });
}

Ref<Widget> ActivitySmallGameView::createItem(const SmallGameItem& item) {
    const Ref<Widget> picture = find("img_targetItem")->clone();
    picture->setName(fmt::format("targetNum{}", item.number));
    picture->setPicture(getGamePicture(fmt::format("target{}", item.kind)));
    picture->setVisible(true);
    _field->addChild(picture);
    // The handler keeps the number, not a reference, because the game's list of things changes
    // from frame to frame.
    if (_game.getRules().optType == OPT_TYPE::DROP_CLICK)
        bindEvent(picture, WidgetEvent::TouchBegan, [this, number = item.number] { tapItem(number); });
    return picture;
}

void ActivitySmallGameView::tapItem(int number) {
    const std::optional<SmallGameItem> item = _game.take(number);
    // The picture stays until the next showItems(), so a second touch can find its thing already
    // taken. It must not be reported again.
    if (!item) return;
    const auto splash = SpineAnimationRo::create(kTapEffect, {.autoDestroy = true});
    splash->setParent(_field);
    splash->setPosition(item->position + kTapOffset);
    splash->play(false);
    report(*item);
}

void ActivitySmallGameView::onCaught(const SmallGameItem& item) {
    constexpr double kRise = 100, kMoveSeconds = 0.2, kRestSeconds = 0.7;
    const auto points = find<Label>("lab_addPointItem")->clone().as<Label>();
    points->setName(fmt::format("pointItem{}", item.number));
    // Kinds count from 1 and the list from 0, so kind 3 reads entry 2.
    points->setText(fmt::format("+{} {}", at(_game.getRules().targetList, item.kind - 1).point, lang(kPoints)));
    points->setPosition(item.position);
    points->setVisible(true);
    _field->addChild(points);
    points->runAction(act::sequence(act::moveBy(kMoveSeconds, {0, kRise}), act::delay(kRestSeconds),
                                    act::fadeOut(kMoveSeconds), act::removeSelf()));
    report(item);
}

void ActivitySmallGameView::report(const SmallGameItem& item) const {
    if (!_tryPlay) ActivityGamesController::get().reqSmallGameGetItem(getActivityId(), item.kind);
}

void ActivitySmallGameView::moveFigure(int direction) {
    constexpr double kStepSeconds = 0.08;
    // The game's figure jumps at once, and catches are measured from there; the picture follows in
    // 0.08 seconds. Stopping the last glide lets a quick second touch start from where the picture
    // stands.
    _game.step(direction);
    _figure->stopAllActions();
    _figure->runAction(act::progress(
        kStepSeconds,
        _figure->whileAlive([&figure = *_figure, from = _figure->getPositionX(), to = _game.getFigure().x](
                                double part) { figure.setPositionX(from + (to - from) * part); })));
}
