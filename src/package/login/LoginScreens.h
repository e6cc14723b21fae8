#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/login/model/vo/LoginNoticeVo.h"

SCREEN(LoginView)
/// The waiting screen. Whoever starts a wait on the network opens it, and whoever gets the answer closes it.
SCREEN(DisconnectView)
SCREEN(YinsiView)
SCREEN(PhoneCheckView)
SCREEN(RuntimeLogView)

struct VersionBulletinArgs {
    std::vector<LoginNoticeVo> notices;
};
SCREEN(VersionBulletinView, VersionBulletinArgs)

struct BulletinArgs {
    std::string title, content;
};
SCREEN(BulletinView, BulletinArgs)

struct TipsWebUtilArgs {
    std::string msg;
    Callback<> okCallBack;
};
SCREEN(TipsWebUtilView, TipsWebUtilArgs)
