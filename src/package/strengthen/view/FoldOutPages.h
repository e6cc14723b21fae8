#pragma once

#include "package/viewmaster/TabPageView.h"
#include "platform/qx/ListBox.h"

/// A page of entries that fold out, one at a time. Its list has the templates `wt_entry` and `wt_detail`; the rows of
/// the second kind come after the open entry.
class FoldOutPage : public TabPageView {
public:
    using TabPageView::TabPageView;
    void active();

protected:
    virtual int countEntries() const = 0;
    virtual void fillEntry(Widget& entry, int index) = 0;
    virtual int countDetails(int /*entry*/) const { return 1; }
    virtual void fillDetail(Widget& detail, int entry, int index) = 0;

    /// Whether the caption of an entry's button tells what a tap on it does.
    virtual bool captionsButtons() const { return true; }
    /// Whether the last entry comes into view even when it takes the place of another.
    virtual bool alwaysShowsLast() const { return false; }
    void close(int entry);

private:
    void toggle(int entry);
    void open(int entry);
    void mark(int entry, bool isOpen) const;

    std::optional<int> _open;
    Ref<ListBox> _list = find<ListBox>("lv_list");
};

/// Line-ups that suit each other, and why.
class RecommendFormatView : public FoldOutPage {
public:
    static constexpr auto UI_FILENAME = "ui/recommondBattleFormat.ui";
    using FoldOutPage::FoldOutPage;

private:
    int countEntries() const override;
    void fillEntry(Widget& entry, int index) override;
    void fillDetail(Widget& detail, int entry, int index) override;
    bool captionsButtons() const override { return false; }
};

/// Where each resource comes from.
class GetResourceView : public FoldOutPage {
public:
    static constexpr auto UI_FILENAME = "ui/getResource.ui";
    using FoldOutPage::FoldOutPage;

private:
    int countEntries() const override;
    void fillEntry(Widget& entry, int index) override;
    int countDetails(int entry) const override;
    void fillDetail(Widget& detail, int entry, int index) override;
    bool alwaysShowsLast() const override { return true; }
};

/// Questions and answers.
class QAView : public FoldOutPage {
public:
    static constexpr auto UI_FILENAME = "ui/QAView.ui";
    using FoldOutPage::FoldOutPage;

private:
    int countEntries() const override;
    void fillEntry(Widget& entry, int index) override;
    void fillDetail(Widget& detail, int entry, int index) override;
};
