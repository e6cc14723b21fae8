#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/uncommonstep/UncommonStepScreens.h"

/// A player's record: over all seasons on the first tab, and of one season on the second.
class SeasonNotesView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonStepPersonal.ui";
    using BaseView::BaseView;

protected:
    void open(int season);
    /// Takes the packet of the own record or an entry of a shared one.
    template <class Notes>
    void showNotes(const Notes& notes);
    int getSeason() const { return _season; }

    virtual void showCareer() = 0;
    virtual void showSeason(int season) = 0;

    void bindFrameEvents() override;

private:
    void showPage();
    void turn(int by);
    void showHero(int tid);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    /// The season on show, also while the career is, and the latest.
    int _season = 1, _lastSeason = 1;
};

/// The player's own, which can be shared in the chat.
class UncommonStepPersonalView : public SeasonNotesView {
public:
    using SeasonNotesView::SeasonNotesView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showCareer() override;
    void showSeason(int season) override;
};

/// A card that somebody has shared.
class UncommonStepSharePersonalView : public SeasonNotesView {
public:
    using SeasonNotesView::SeasonNotesView;
    void active(const SC_CHAT_CFDWS_SEASON_NOTES_INFO& card);

private:
    void showCareer() override { showSeason(0); }
    void showSeason(int season) override;

    std::vector<SharedSeasonNote> _notes;
};
