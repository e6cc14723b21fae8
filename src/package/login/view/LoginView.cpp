/*
 * Takes the player from the update, through the account and the choice of a server, to the
 * connection. The screen has three faces: refreshPanel picks one from the state of the update, the
 * SDK login and the last login, and showFace switches the widgets over. The chosen server and the
 * account name stay in the view until connect copies them into LoginModel and lets LoginController
 * go on. In a web build, start first fetches the server's record again and connects only if that
 * record allows it.
 */
#include "package/login/view/LoginView.h"

#include "core/Config.h"
#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "core/utils/ScreenAdapter.h"
#include "package/common/ScreenPlacement.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/hotupdate/VersionData.h"
#include "package/loading/view/StartUpBackground.h"
#include "package/login/LoginController.h"
#include "package/login/LoginScreens.h"
#include "package/login/model/LoginModel.h"
#include "package/login/view/LoginServerPanel.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkEvents.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/tips/TipsController.h"
#include "package/web/WebUtil.h"
#include "platform/device/FileUtils.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kSdkLoggingIn{605504}, kPreparing{605506}, kDownloading{58155}, kVersion{58156}, kZoneSuffix{58161};
constexpr TextId kNoAccountOrServer{27503}, kNoServers{27504}, kNameNeeded{27505}, kServerNeeded{27506};
constexpr TextId kInMaintenance{27509}, kRefresh{11069};
constexpr TextId kAskRepair{58154}, kRepair{58165}, kAskRepairAgain{58153}, kRepairNow{58164};

constexpr int kConsentPlatform = 4;
constexpr int kRegisteredChannels[] = {10, 33, 48};
constexpr int kTicked = 1;
constexpr int kRepairPause = 20;
constexpr double kIosTipsY = 131;

LoginModel& model() {
    return LoginController::get().getModel();
}

const SdkCapabilities& sdk() {
    return SdkInfo::get().getSdkInfo();
}

// Nothing is cleaned until the player has agreed in both dialogs. The second one holds its button
// back for kRepairPause. Builds without updates don't offer the repair.
void askToRepair() {
    if (!Config::get().IsUpdate) return;
    const auto askAgain = [] {
        TipsController::get().openCustomTipsMessageView(
            lang(kAskRepairAgain), detached([] { HotUpdateController::get().cleanFilesAndRestart(); }),
            {.okLabel = lang(kRepairNow), .disableSecond = kRepairPause});
    };
    TipsController::get().openCustomTipsMessageView(lang(kAskRepair), detached(askAgain), {.okLabel = lang(kRepair)});
}

}  // namespace

void LoginView::bindAllEvents() {
    onClick("btn_start", &LoginView::start);
    onClick("btn_create", &LoginView::enterAccount);
    onClick("btn_logout", &LoginView::logOut);
    onClick("btn_service", &LoginView::showService);
    onClick("btn_fixbug", &askToRepair);
    onClick("btn_bulletin", [] { LoginController::get().reqNotice(); });
    onClick("wt_server", [this] { _serverPanel->open(); });
    onClick(_service->find("btn_serverlist_close"), [this] { _service->setVisible(false); });
    // Swaps the two states: 1 - 0 ticks the box and 1 - 1 clears it.
    onClick(_consent, [this] { _consent->setState(kTicked - _consent->getState()); });
    onClick("lab_yinsi", [] { Game().UI.openUI(UI::YinsiView); });
    onClick(_sdkLogin, [] {
        // With a token at hand the SDK login has already been done, so a further click doesn't
        // start another.
        if (!SdkInfo::get().getLoginToken()) SdkUser::login();
    });
    bindDebugPanel();
}

void LoginView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GAME_SDK_LOGIN_OK, [this] { _sdkLogin->setVisible(false); });
}

void LoginView::setUp() {
    WebUtil::uploadLoginStep(LOGIN_STEP_ENTER_LOGIN);
    // The result is kept for showLoginAnimationBg, which leaves the background alone if the
    // platform supplies one.
    _usePlatformLoginBg = dressStartUpScreen(*_background, *find("wt_bar"));
    if (Sdk::isIos()) find("wt_tips")->setPositionY(kIosTipsY);
    clearNotch(*find("wt_tools"), ScreenAdapter::get().notchTop);
    _consentRow->setVisible(sdk().pf_id == kConsentPlatform);

    const auto registration = find<Label>("lab_bh3");
    registration->setText(Config::get().RegistrationNumber);
    // The number is needed on one platform only, and there just for the listed channels.
    registration->setVisible(sdk().pf_id == 1 && contains(kRegisteredChannels, sdk().channel));

    // The panel has to exist before active runs, because reset and showFace use it unchecked. A
    // chosen server leads to showLogin, which also hides the panel.
    _serverPanel = LoginServerPanel::create(find("wt_serverlist"), whileAlive([this](const ServerVo& server) {
                                                _srvVo = server;
                                                showLogin();
                                            }));
}

void LoginView::active() {
    _clickCount = 0;
    _service->setVisible(false);
    refreshPanel();
    updateTips();
}

void LoginView::deactive() {
    // Emptying the name as the animation is removed lets showLoginAnimationBg add it again the
    // next time.
    Game().UIEffect.removeSpine(*_background, std::exchange(_loginAnimation, ""));
}

void LoginView::tearDown() {
    if (_serverPanel) _serverPanel->destroy();
}

void LoginView::reset() {
    _srvVo.reset();
    _accountName.clear();
    _serverPanel->clear();
}

// Starts from nothing at each call and goes through the cases in order: a pending SDK login, an
// unfinished update, then the account and server that are already known.
void LoginView::refreshPanel() {
    reset();
    const bool isUpdated = HotUpdateController::get().isUpdateFinish();
    if (SdkInfo::get().awaitsSdkLogin()) {
        // While the update is running, only the text is shown and no login is requested.
        if (isUpdated) TimerManager::get().delayToNextFrame(detached([] { LoginController::get().reqSDKLogin(); }));
        return showHotUpdate(lang(kSdkLoggingIn));
    }
    if (!isUpdated) return showHotUpdate(lang(kPreparing));

    _accountName = sdk().isSdkLogin ? WebUtil::getAccountId() : model().getLastLoginAccountName();
    const bool isWeb = Config::get().IsWebServer;
    // A web build doesn't use the stored server and takes the model's default one instead.
    const std::optional<int> lastServerId = isWeb ? std::nullopt : model().getLastLoginSrvId();
    _srvVo = lastServerId ? LoginModel::getServerInfoById(*lastServerId) : model().getDefaultServerVo();

    // A stored server id is enough, even if the settings no longer contain that server. The login
    // face then shows no server, and start asks for one.
    if (!_accountName.empty() && (_srvVo || lastServerId))
        showLogin();
    else if (sdk().isSdkLogin)
        TipsController::get().openCustomTipsMessageView(lang(kNoAccountOrServer));
    else
        showFace(Face::Entry);
}

void LoginView::showFace(Face face) {
    const bool isReady = face != Face::Update;
    for (const auto name : {"sc_startBtn", "wt_tools", "lab_bh", "lab_bh2"}) find(name)->setVisible(isReady);
    find("btn_fixbug")->setVisible(!Sdk::isIos());
    find("wt_bar")->setVisible(!isReady);
    find("wt_server")->setVisible(face == Face::Login);
    // State 1 is the button for entering an account, state 0 the one for starting the game.
    find<StateContainer>("sc_startBtn")->setState(face == Face::Entry ? 1 : 0);
    _accountBox->setVisible(face == Face::Entry);
    _accountBox->setText("");
    // The SDK button belongs to the update face, which is also the one shown while the SDK login
    // is pending.
    _sdkLogin->setVisible(!isReady && SdkInfo::get().awaitsSdkLogin());
    _serverPanel->hide();
    if (isReady) showLoginAnimationBg();
}

// No text leaves the bar's present text as it is, while an empty text clears it.
void LoginView::showHotUpdate(std::optional<std::string> text) {
    showFace(Face::Update);
    if (text) setProgressBarText(*text);
}

void LoginView::setProgressBarText(const std::string& text) {
    find<Label>("lab_progress")->setText(text);
}

void LoginView::refreshUpdateProgress(int filesDone, int fileCount, std::int64_t bytesDone, std::int64_t byteCount) {
    constexpr double kMegabyte = 1024 * 1024;
    // Caps the bytes so that the bar can't run past its end. With 2 of 5 files and 1572864 of
    // 3145728 bytes done, the text ends in 2/5(1.50M/3.00M).
    const double total = static_cast<double>(byteCount), done = std::min(static_cast<double>(bytesDone), total);
    setProgressBarText(fmt::format("{}{}/{}({:.2f}M/{:.2f}M)", lang(kDownloading), filesDone, fileCount,
                                   done / kMegabyte, total / kMegabyte));
    find<ProgressBar>("pb_bar")->setProgress(done, total);
}

void LoginView::showLogin() {
    showFace(Face::Login);
    const Ref<Widget> area = find("wt_server");
    // Only servers of the web service carry the number that players see, so other builds put a
    // blank in its place.
    const std::string number = _srvVo && Config::get().IsWebServer ? toText(_srvVo->sort) + lang(kZoneSuffix) : " ";
    area->find<Label>("lab_zone")->setText(_srvVo ? number + " " + _srvVo->name : "");
    if (_srvVo) LoginServerPanel::showState(*area, *_srvVo);
    updateTips();
}

void LoginView::showLoginAnimationBg() {
    // A name in _loginAnimation means that the animation is already running, and a second one
    // would lie on top of it.
    if (_usePlatformLoginBg || !_loginAnimation.empty()) return;
    _background->setPicture(PathUtil::getJpgPath("hotupdatebg3"));
    // An animation needs all three of its files. If one is missing, the other animation is played,
    // with its own offset and without mirroring.
    const bool hasNewer = std::ranges::all_of(std::array{"skel", "atlas", "png"}, [](std::string_view extension) {
        return FileUtils::get().isFileExist(fmt::format("animations/E90002_QM/action.{}", extension));
    });
    _loginAnimation = hasNewer ? "E90002_QM" : "E44_QM";
    const Vec2 offset = hasNewer ? Vec2(430, 1400) : Vec2(-5, -640);
    Game()
        .UIEffect.addSpineRo(*_background, _loginAnimation, {.offset = offset, .loop = true})
        ->setScaleX(hasNewer ? -1 : 1);
}

void LoginView::updateTips() {
    std::string text;
    if (const std::optional<VersionInfo> version = VersionData::get().getVersionInfo()) {
        text = lang(kVersion, fmt::format("{}::{}", version->originVersion, version->packageVersion));
        // Takes the two characters before the last one: an address ending in "v12/" adds "12". The
        // length check keeps the unsigned subtraction from wrapping round on a short or empty
        // address.
        if (_srvVo && _srvVo->cdn.size() >= 3) text += "::" + _srvVo->cdn.substr(_srvVo->cdn.size() - 3, 2);
    }
    find<Label>("lab_version")->setText(text);
}

void LoginView::enterAccount() {
    if (_accountBox->getText().empty()) return TipsController::get().showTips(kNameNeeded);
    _accountName = _accountBox->getText();
    const std::vector<ServerVo> servers = LoginModel::getConfigServerList();
    if (servers.empty()) return TipsController::get().showTips(kNoServers);
    // The first server of the settings is only a suggestion, which the player can change on the
    // login face.
    _srvVo = servers.front();
    showLogin();
}

void LoginView::start() {
    // Consent is asked for only where its row is shown, as a hidden box couldn't be ticked.
    if (_consentRow->isVisible() && _consent->getState() != kTicked)
        return TipsController::get().showTips(
            reworded("请同意并勾选下方的<font color='#00ff00'>用户协议和隐私保护指引</font>"));
    if (!_srvVo) return TipsController::get().showTips(kServerNeeded);
    if (!Config::get().IsWebServer) return connect();

    // The server may have gone into maintenance since its list was fetched.
    const auto onFailure = detached([] {
        Game().UI.closeUI(UI::DisconnectView);
        TipsController::get().showTips(kNoAccountOrServer);
    });
    const auto onAnswer = [this, onFailure = Callback<>(onFailure)](const WebAnswer& answer) {
        const std::vector<Json> records = looseList(answer.data);
        // An answer without a record is handled like a failed request.
        if (records.empty()) return onFailure();
        Game().UI.closeUI(UI::DisconnectView);
        // The player may have left the screen while the request was running, and then no
        // connection is made.
        if (isShow()) startOn(ServerVo::fromWeb(records.back()));
    };
    // Opened before the request goes out, so that even an immediate answer finds the spinner there
    // to close.
    Game().UI.openUI(UI::DisconnectView);
    WebUtil::requestServerData(_srvVo->sid, {bind(onAnswer), onFailure, onFailure});
}

void LoginView::startOn(const ServerVo& fresh) {
    // The fresh record replaces the chosen one even in maintenance, so the screen shows the new
    // state and connect uses the current address.
    _srvVo = fresh;
    if (fresh.state != ServerVo::kInMaintenance || fresh.is_white) return connect();
    // The button only redraws the login face. The next press on start fetches the record again.
    TipsController::get().openCustomTipsMessageView(lang(kInMaintenance), whileAlive([this] { showLogin(); }),
                                                    {.okLabel = lang(kRefresh)});
}

void LoginView::connect() {
    // The model has to be filled first, because doConnect is given neither the server nor the
    // account. start has already made sure that a server is chosen.
    model().setServerVo(_srvVo.value());
    model().user_name = _accountName;
    LoginController::get().doConnect();
}

void LoginView::logOut() {
    reset();
    // Otherwise refreshPanel would fill in the account that has just logged out.
    model().clearLastLoginInfo();
    if (!sdk().isSdkLogin) return showFace(Face::Entry);
    // The empty text removes what the progress bar said last, before the SDK opens its change of
    // account.
    showHotUpdate("");
    SdkUser::switchAccount();
}

void LoginView::showService() {
    // The box opens only once the answer is there, so it doesn't appear with an old text.
    WebUtil::requestQQ({whileAlive([this](const WebAnswer& answer) {
        _service->find<Label>("lab_service")->setText(looseText(answer.data["content"]));
        _service->setVisible(true);
    })});
}
