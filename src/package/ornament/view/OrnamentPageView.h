#pragma once

#include "package/ornament/OrnamentScreens.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/List.h"

class OrnamentModel;
class OrnamentVo;

/// A page that lists heads, frames, figures or titles by id, of which one is chosen. The layout has a list "pgv1",
/// whose rows have a mark "img_choose".
class OrnamentPageView : public TabPageView {
public:
    using TabPageView::TabPageView;

protected:
    static const OrnamentModel& getModel();

    /// That entry is chosen once its row comes into view, unless the player is quicker.
    void startWith(int id);
    /// The choice stays.
    void refreshList();
    void choose(int id);
    std::optional<int> getChosen() const { return _chosen; }

    virtual std::vector<int> getEntries() const = 0;
    virtual void fillRow(Widget& row, int id) = 0;
    virtual void markRow(Widget& row, bool isChosen);
    /// A tap on any row.
    virtual void onTap(int id) { choose(id); }
    /// The choice, or what the player owns of it, has changed.
    virtual void refreshChoice() = 0;

    /// The row's tags of a title or frame that is worn, or that waits to be activated; null for one not won.
    static void showOrnamentState(const Widget& row, const OrnamentVo* ornament);
    /// For a page whose mark breathes.
    static void showPulsing(Widget& mark, bool isChosen);

private:
    Ref<Widget> findRow(std::optional<int> id) const;

    Ref<List> _list = find<List>("pgv1");
    std::vector<int> _entries;
    std::optional<int> _chosen, _start;
};
