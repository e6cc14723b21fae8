#include "core/Config.h"
#include "core/debug/ErrorReport.h"
#include "core/mvc/ViewKit.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/login/view/LoginView.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kServerNeeded{27506};
constexpr int kTapsForDebugPanel = 15;
constexpr double kSecondsPerLine = 0.1;

}  // namespace

void LoginView::bindDebugPanel() {
    onClick("wt_showtips", [this] {
        if (++_clickCount >= kTapsForDebugPanel || !Config::get().WEB_SIGN.empty()) showDebugView();
    });
    onClick("btn_debug_close", [this] { find("wt_debug")->setVisible(false); });
    onClick("btn_debug_login", &LoginView::fastLogin);
    onClick("btn_modify_serverid", [this] {
        if (_srvVo) _srvVo->sid = parseInt(find<EditBox>("Editbox_servreid")->getText()).value_or(_srvVo->sid);
    });
}

void LoginView::showDebugView() {
    find("wt_debug")->setVisible(true);
    updateTips();
    const auto log = find<ListBox>("lv_debug");
    log->removeAllItems();
    clearAllDelayCallback();
    double delay = 0;
    for (const std::string& line : split(logDebugMsg(), "<br/>")) {
        delayCallback(delay += kSecondsPerLine, [log, line] {
            log->addItem().as<Label>()->setText(escapeRichText(line));
            log->restack();
        });
    }
}

void LoginView::fastLogin() {
    const std::string& key = Config::get().WEB_SIGN;
    if (key.empty()) return;
    if (!_srvVo) return TipsController::get().showTips(kServerNeeded);
    LoginModel& model = LoginController::get().getModel();
    model.user_name = find<EditBox>("Editbox_debug")->getText();
    model.updateSign(key);
    model.setGivenSign(model.sign, model.time);
    model.setServerVo(*_srvVo);
    LoginController::get().doConnect();
}
