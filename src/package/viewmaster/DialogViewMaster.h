#pragma once

#include "package/viewmaster/DialogFrame.h"

/// A dialog over a background picture, with a title and a close button. A screen's layout includes
/// "ui/dialogViewMasterUI.ui" around its content; the screen overrides the getters that it needs.
class DialogViewMaster : public BaseView, public DialogFrame {
public:
    static constexpr auto UI_FILENAME = "ui/dialogViewMasterUI.ui";
    explicit DialogViewMaster(const ViewInit& init);

    void setOpenEffect(UIOpenEffect effect) { openUIEffectAction(getForm(), effect); }

protected:
    virtual std::string getTitleName() const { return " "; }
    double getHeight() const override { return 800; }

    void bindFrameEvents() override;
    void setUpFrame() override;
};
