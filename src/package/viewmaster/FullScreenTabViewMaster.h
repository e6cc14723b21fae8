#pragma once

#include "package/viewmaster/FullScreenFrame.h"
#include "package/viewmaster/TabViewMaster.h"

enum class TabItemType { Wide = 1, Narrow = 2 };

/// All of `FullScreenTabViewMaster` that does not depend on the pages' argument.
class FullScreenTabFrame : public TabViewMaster, public FullScreenFrame {
public:
    static constexpr auto UI_FILENAME = "ui/fullScreenTabViewMaster.ui";
    explicit FullScreenTabFrame(const ViewInit& init);

    /// Shows `getTitle`, and `getTitleDesJPG` if there is one.
    void setTitle();
    void setTitleDesImg(std::string_view picture) { _titleDes->setPicture(picture); }
    void setTitleDesHeight(double height);
    void updatePageTitleDesIcon(int position);
    void setTabPositionY();
    /// Asks `showRed` of the tab at that position, or of all tabs.
    void showRed(std::optional<int> position = {}) { refreshRed(position); }
    Rect getPageArea() const override;

protected:
    /// Read once, when the view is built.
    virtual TabItemType getTabItemType() const { return TabItemType::Wide; }
    // Read at every opening.
    virtual std::string getTitle() const { return {}; }
    /// A description picture for all tabs, in place of each one's `titleDesIcon`.
    virtual std::string getTitleDesJPG() const { return {}; }
    /// Of a tap on a tab; silent by default.
    virtual int getTabSound() const { return 0; }
    /// The top of the tabs, from the top of the display.
    virtual double getTabPositionY() const { return -130; }

    void bindFrameEvents() override;
    void addFrameEventHandlers() override;
    void setUpFrame() override;
    void activeFrame() override;

private:
    void fillTabCell(int position, Widget& cell, const TabData& tab) final;
    Ref<StateContainer> getTabSwitch(const Ref<Widget>& cell) const final;
    /// A count shows the red dot, whatever it is; a flag shows or hides an exclamation mark.
    void setTabRed(const Ref<Widget>& cell, TabRed red) final;
    void onTabChosen(int position) final { updatePageTitleDesIcon(position); }

    Ref<Widget> _tabArea = find("fullScreen_wt_tabConcent");
};

/// A full-screen screen with tabs below its title picture; derive from it as from `DialogTabViewMaster`.
template <class Data = NoArgs>
class FullScreenTabViewMaster : public TabPages<FullScreenTabFrame, Data> {
public:
    using TabPages<FullScreenTabFrame, Data>::TabPages;
};
