#pragma once

#include "core/mvc/BaseView.h"

/// The widgets that both titled full-screen frames have: background, description picture, and the band below the money
/// bar with the title picture and the close button.
class FullScreenFrame {
public:
    explicit FullScreenFrame(const BaseView& view);

    void setPanelBg(std::string_view picture) { _panelBg->setPicture(picture); }

protected:
    ~FullScreenFrame() = default;

    /// For a screen that sizes its content itself.
    virtual void setFramSize() {}
    /// Runs `setFramSize` and shows the stock background.
    void initUI();
    void fitToDisplay();

    Ref<Widget> _panelBg, _titlePicture, _titleBacking, _titleDes, _closeButton;
};
