#pragma once

#include <span>

#include "core/base/EventBus.h"
#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// What keeps a hero from being given away.
enum class HeroTie {
    SwornSeat,
    Lock,
    /// He stands in a line-up that keeps him busy.
    Busy,
    /// He stands in any line-up.
    LineUp,
};

struct HeroPickerContent {
    /// As they are to be listed.
    std::vector<Ref<HeroVo>> heroes;
    std::vector<HeroId> chosen;
    int limit = 1;
    /// The toast for one hero too many. Without it, that one takes the place of the first.
    TextId limitToast;
    /// The ties that count, in the order in which a tap tells of them. None where a hero keeps his place.
    std::vector<HeroTie> ties{HeroTie::SwornSeat, HeroTie::Lock, HeroTie::Busy};
    /// The toast for a hero in the sworn hall.
    TextId inSwornSeat{602286};
    /// Sworn brothers are not chosen together: whoever is sworn to a chosen hero bears a mark.
    bool separatesSworn = false;
    /// Nor are two of the same template.
    bool separatesSame = false;
    /// For heroes who are engaged elsewhere: says where; empty for a free one. They are grey, and refused last.
    Callback<std::string(const HeroVo&)> findEngagement;
    /// A tap on the chosen hero does not let him go.
    bool keepsChosen = false;
    /// Asked last, before a hero is chosen: false refuses him. The place for a toast that says why.
    Callback<bool(const Ref<HeroVo>&)> accepts;
    /// After each change of the choice, and once at the start.
    Callback<> onChange;
    /// Adds a last cell with a plus, for a way to more heroes.
    Callback<> onPlus;
};

/// Lets the player choose among heroes. A tap chooses or lets go, a long press shows the hero's card. A hero with a tie
/// is grey, and a tap tells why or offers to take him out of his line-up. It lives as long as its list.
class HeroPicker : public GlobalEventListener {
public:
    /// For a list of `<Include template="sc_item" layout="ui/heroPickerCell.ui"/>`.
    static Ref<HeroPicker> create(const Ref<List>& list);

    /// To list other heroes, as for another camp, show them with what was chosen so far.
    void show(HeroPickerContent content);
    void setChosen(std::vector<HeroId> chosen);
    /// Chooses more of the list, in its order and without a word, as far as the limit allows.
    void chooseMore();
    /// In the order in which they were chosen.
    const std::vector<HeroId>& getChosen() const { return _content.chosen; }
    /// Those of the list, in its order.
    std::vector<HeroId> getChosenAsListed() const;

    static bool hasTie(const HeroVo& hero, HeroTie tie);
    /// For the button that gives a chosen hero away: tells of the first tie or offers to end it, and is true if there
    /// is one.
    static bool tellTie(const HeroVo& hero, std::span<const HeroTie> ties, TextId inSwornSeat);

private:
    void fill(Widget& cell, int index);
    void tap(const Ref<HeroVo>& hero);
    bool isSwornToChosen(const HeroVo& hero) const;
    bool isLikeChosen(const HeroVo& hero) const;
    bool mayChoose(const Ref<HeroVo>& hero) const;

    WeakRef<List> _list;
    HeroPickerContent _content;
};
