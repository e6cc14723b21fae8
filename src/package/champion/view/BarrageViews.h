#pragma once

#include "core/mvc/BaseView.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/Barrage.h"
#include "package/viewmaster/BetweenBarsView.h"
#include "platform/qx/EditBox.h"

/// What the players say of a tournament flies over its hall, and three buttons hide it, add to it and fold away.
class BarrageView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/barrage.ui";
    using BetweenBarsView::BetweenBarsView;
    void active() { _barrage->start(); }

protected:
    // The championship's; another tournament has its own.
    virtual ChatDefine::channelID getChannel() const { return ChatDefine::channelID::champion; }
    virtual void openEditor();

private:
    void bindAllEvents() override;
    void setUp() override;
    void deactive() override { _barrage->stop(); }

    void toggleStream();
    void toggleButtons();

    Ref<Barrage> _barrage;
    Ref<Widget> _buttons = find("wt_buttons");
    double _openX = 0;
    bool _showBarrage = true, _show = true;
};

/// Where the player writes a comment.
class BarrageEditView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/barrage_edit.ui";
    using BaseView::BaseView;
    void active(ChampionDefine::InfoType infoType) { _infoType = infoType; }

private:
    void bindAllEvents() override;
    void setUp() override;
    void send();

    ChampionDefine::InfoType _infoType{};
    Ref<EditBox> _input = find<EditBox>("hedit_text");
};
