#pragma once

#include "package/common/LineUp.h"
#include "package/common/MatchedPlayer.h"
#include "package/formation/model/FormationDefine.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/Button.h"

/// What differs between the modes whose matching screen this is.
struct MatchingLook {
    /// On the match button: at rest, and while it counts the dots.
    TextId match{52044}, searching{52042};
    /// On the buttons that open the line-up, which is that of `team` and has the editor `editor`.
    TextId lineUp{606704};
    Formation_Type team = Formation_Type::Stage;
    Formation_Tab_Type editor = Formation_Tab_Type::Stage;
    /// The server zone stands before each name.
    bool showsZones = true;
    /// An opponent clashes with the player; a partner does not.
    bool clashes = true;
};

/// The screen on which a mode looks for another player: the own team above, and below it whoever is found. A mode says
/// what the match button does and who was found:
///
///     void active() { open(); }
///     void onMatch() override { search(); controller().reqMatch(); }
///     const MatchedPlayer* findPlayer() const override { return ...; }
///
/// A search lasts seven steps, however soon the answer comes. "ui/uncommonstepMatching.ui" also has what only one mode
/// shows; it is hidden at first.
class MatchingView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonstepMatching.ui";
    MatchingView(const ViewInit& init, const MatchingLook& look) : FullScreenBgViewMarter(init), _look(look) {}

protected:
    enum class State { Idle, Searching, Matched };

    /// Whoever is found already shows at once.
    void open();
    void search();
    /// Ends a search without a word, too.
    void showState(State state);
    void showOwnTeam();
    State getState() const { return _state; }

    /// The match button, at rest.
    virtual void onMatch() = 0;
    /// Null for nobody.
    virtual const MatchedPlayer* findPlayer() const = 0;
    virtual void startFight() = 0;
    /// The place for what only this mode shows.
    virtual void onState(State /*state*/) {}
    /// After the state that follows the search.
    virtual void onSearchEnd(bool /*found*/) {}
    virtual int getOwnDan() const { return 0; }
    virtual double getStepSeconds() const { return 0.3; }

    void bindFrameEvents() override;
    void addFrameEventHandlers() override;
    void deactiveFrame() override;

private:
    void step();
    void showPlayer(const MatchedPlayer& player, const std::vector<TeamHero>& heroes, std::string_view side) const;
    void showFoundPlayer();
    void openLineUp(bool isMatched);

    const MatchingLook& _look;
    State _state = State::Idle;
    int _steps = 0;
    Timer::Handle _search = 0;
    Ref<Button> _match = find<Button>("btn_matching");
    /// Where the found player's bust and team rest.
    Vec2 _bust = find("wt_opponent.wt_bust")->getPosition(), _team = find("wt_opponent.wt_team")->getPosition();
};
