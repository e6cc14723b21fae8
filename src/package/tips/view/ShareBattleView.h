#pragma once

#include "core/mvc/BaseView.h"
#include "package/chat/model/ChatDefine.h"
#include "package/tips/TipsScreens.h"

/// A menu of the chat channels that the player may share a battle record or a finished task to.
class ShareBattleView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/shareview.ui";
    using BaseView::BaseView;
    void active(const ShareMenuArgs& args);

private:
    void share(ChatDefine::channelID channel);

    Ref<Widget> _buttonTemplate = find("btn");
    ShareMenuArgs _args;
};
