#pragma once

#include <optional>
#include <set>
#include <string>
#include <vector>

#include "base/Callback.h"
#include "base/Ids.h"
#include "base/Object.h"
#include "platform/qx/Fwd.h"

struct TabStripContent {
    /// Left out where the layout has the tabs already, with their captions.
    std::vector<std::string> titles;
    int start = 0;
    /// Of a tap on a tab, and on the one that is chosen already, in place of the usual click; 0 is silence.
    std::optional<AudioId> sound, chosenSound;
    /// Asked before each choice, the first included; false refuses it. The place for a toast that says why.
    Callback<bool(int)> accepts;
    /// Gets each newly chosen tab, the first included.
    Callback<void(int)> onChosen;
    /// For what a tab shows beyond its title: `setGray` on a locked one, say.
    Callback<void(Widget&, int)> onFill;
};

/// Tabs of the style "tab", of which one is chosen. They count from 0. The strip lives as long as its widgets.
class TabStrip : public Object {
public:
    /// A horizontal `List` with such a template; its rows are named after the template: "sc_tab1", "sc_tab2" and so on.
    static Ref<TabStrip> create(const Ref<List>& list);
    /// Tabs that stand in the layout: `TabStrip::create(findNumbered("sc_tab"))`.
    static Ref<TabStrip> create(const std::vector<Ref<Widget>>& tabs);

    /// Shows the tabs, and chooses the first that is to be seen.
    void show(TabStripContent content);
    /// As a tap does. Nothing happens for the chosen tab, or for a place that has none.
    void choose(int index);
    std::optional<int> getChosen() const { return _chosen; }
    void setRedDot(int index, bool visible);
    Ref<Widget> getTab(int index) const;
    int getCount() const;

private:
    void fill(Widget& tab, int index);
    void mark(std::optional<int> index, bool isChosen) const;

    WeakRef<List> _list;
    std::vector<WeakRef<Widget>> _tabs;
    TabStripContent _content;
    std::optional<int> _chosen;
    std::set<int> _dots;
};

/// A strip that begins with its first tab, and that nobody but the player changes.
void showTabs(const Ref<List>& list, std::vector<std::string> titles, Callback<void(int)> onChosen);
