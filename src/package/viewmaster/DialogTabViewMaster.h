#pragma once

#include "package/viewmaster/DialogFrame.h"
#include "package/viewmaster/TabViewMaster.h"

/// All of `DialogTabViewMaster` that does not depend on the pages' argument.
class DialogTabFrame : public TabViewMaster, public DialogFrame {
public:
    static constexpr auto UI_FILENAME = "ui/dialogTabViewMaster.ui";
    explicit DialogTabFrame(const ViewInit& init);

    void setOpenEffect(UIOpenEffect effect) { openUIEffectAction(getForm(), effect); }
    void updatePageTitle(int position) { setTitle(getTabDataData(position).tabName); }
    /// Asks `showRed` of the tab with that key, or of all tabs.
    void showRed(TabKey key = {});
    void setTabBtnGray(int position, bool gray);
    Rect getPageArea() const override;

protected:
    double getHeight() const override { return 900; }
    virtual double getTabItemWidth() const { return 147; }
    /// After the close button has closed the dialog.
    virtual void onBtnCloseCallback() {}
    /// After a tab's cell has been filled.
    virtual void onTabRefresh(int /*position*/, Widget& /*cell*/, const TabData& /*tab*/) {}

    void bindFrameEvents() override;
    void addFrameEventHandlers() override;
    void setUpFrame() override;
    void deactiveFrame() override { initData(); }

private:
    void prepareStrip();
    void fillTabCell(int position, Widget& cell, const TabData& tab) final;
    Ref<StateContainer> getTabSwitch(const Ref<Widget>& cell) const final;
    void setTabRed(const Ref<Widget>& cell, TabRed red) final;
    void onPageOpened(BaseView& page) final;
    void onTabChosen(int position) final { updatePageTitle(position); }

    /// The form's centre when no opening effect moves it.
    Vec2 _formCenter = getRoot()->convertToNodeSpace(getForm()->getScreenRect().center());
};

/// A dialog with tabs along its foot, titled after the chosen one. `Data` is what its pages' `active` takes.
///
///     SCREEN(MailView, TabArgs<>)
///
///     class MailView : public DialogTabViewMaster<> {
///     public:
///         using DialogTabViewMaster::DialogTabViewMaster;
///
///     private:
///         std::vector<Tab> getTabList() override {
///             return {{.pageName = UI::MailListView, .tabName = lang(kMail), .showRed = detached(hasUnreadMail)},
///                     {.pageName = UI::NoticeListView, .tabName = lang(kNotices)}};
///         }
///     };
template <class Data = NoArgs>
class DialogTabViewMaster : public TabPages<DialogTabFrame, Data> {
public:
    using TabPages<DialogTabFrame, Data>::TabPages;
};
