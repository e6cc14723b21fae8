#pragma once

#include "package/viewmaster/FullScreenFrame.h"

/// A full-screen screen with a title picture and a close button below the money bar. A screen's layout includes
/// "ui/fullScreenViewMasterUI.ui" around its content, which then lies between the title and the bottom bar.
class FullScreenViewMaster : public BaseView, public FullScreenFrame {
public:
    static constexpr auto UI_FILENAME = "ui/fullScreenViewMasterUI.ui";
    explicit FullScreenViewMaster(const ViewInit& init);

    /// "" also hides the band behind the title.
    void setTitle(std::string_view picture);
    void setTitleDes(std::string_view picture);

protected:
    void bindFrameEvents() override;
    void setUpFrame() override;
};
