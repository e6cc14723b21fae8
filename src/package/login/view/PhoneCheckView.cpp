#include "package/login/view/PhoneCheckView.h"

#include "core/mvc/ViewKit.h"
#include "package/sdk/SdkInfo.h"
#include "package/web/WebUtil.h"
#include "platform/qx/EditBox.h"

namespace {

constexpr TextId kCodeSent{58115}, kCodeNotSent{58122}, kCodeAccepted{58123}, kCodeRefused{58158};

/// The texts for a refusal's status; none where it cannot come.
struct Reason {
    int status;
    TextId ofRequest, ofCheck;
};
constexpr Reason kReasons[] = {
    {3, TextId{58157}, TextId{58157}},  {10, TextId{58116}, TextId{58116}},
    {15, TextId{58117}, TextId{58117}}, {401, TextId{58118}, TextId{58118}},
    {402, TextId{58119}, {}},           {403, {}, TextId{58124}},
    {404, {}, TextId{58125}},           {405, TextId{58120}, {}},
    {406, TextId{58121}, {}},
};

std::string reasonFor(const WebAnswer& refusal, TextId Reason::*text) {
    const Reason* reason = findBy(kReasons, &Reason::status, refusal.status);
    return reason ? lang(reason->*text) : "";
}

}  // namespace

void PhoneCheckView::bindAllEvents() {
    onClick("btn_getcode", &PhoneCheckView::onBtnGetCode);
    onClick("btn_check", &PhoneCheckView::onBtnSendCode);
}

void PhoneCheckView::onBtnGetCode() {
    SdkInfo::get().setPhoneNumber(find<EditBox>("Editbox_phone")->getText());
    WebUtil::requestPhoneCode(
        {whileAlive([this] { _message->setText(lang(kCodeSent)); }), whileAlive([this](const WebAnswer& refusal) {
             _message->setText(lang(kCodeNotSent, reasonFor(refusal, &Reason::ofRequest)));
         })});
}

void PhoneCheckView::onBtnSendCode() {
    SdkInfo::get().setPhoneCode(find<EditBox>("Editbox_code")->getText());
    WebUtil::requestPhoneCodeCheck(
        {whileAlive([this] { _message->setText(lang(kCodeAccepted)); }), whileAlive([this](const WebAnswer& refusal) {
             _message->setText(lang(kCodeRefused) + reasonFor(refusal, &Reason::ofCheck));
         })});
}
