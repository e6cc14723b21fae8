#pragma once

#include "core/mvc/BaseView.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "package/common/MilestoneBox.h"
#include "package/heaven/HeavenPrayRecords.h"

class HeavenPrayInfoVo;

/// Prays at once when the player holds the items, and else asks before it takes diamonds, or says that there are not
/// enough. The question takes the icon of diamonds, the price, the diamonds held, the count, the coins that it gives
/// back, and the count again.
void payForPrayer(const PrayPrice& price, TextId question, const Callback<>& pray);

/// Fills "ui/heaven_pray_record.ui" with what the player and others drew.
void showPrayRecords(const BaseView& screen, TextId title, const std::vector<HeavenPrayRecordVo>& own,
                     const std::vector<HeavenPrayRecordVo>& all);

/// The base of the screens that pray for something, on the altar of "ui/heaven_pray.ui": the prizes, what others won,
/// and the buttons for one prayer and for ten.
class PrayerView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_pray.ui";
    using BaseView::BaseView;

protected:
    /// What a prayer costs, as its button names it.
    struct Price {
        std::string icon;
        Amount amount = 0;
    };
    static Price diamonds(Amount amount);

    void showOnly(std::initializer_list<std::string_view> parts);
    void showPrizes(const ItemCounts& prizes) const;
    /// The line takes the player, a colour, the item's name and the count.
    void showWinners(const std::vector<HeavenPrayRecordVo>& records, TextId line) const;
    void showPrice(std::string_view button, const Price& price) const;
    void showFree(bool isFree) const;
    /// The items held, and what one prayer and ten cost now.
    void showCosts(const PrayPrice& one, const PrayPrice& ten, bool isFree) const;
    /// The boxes for numbers of prayers, and how many there were.
    void showTargets(const HeavenPrayInfoVo& pool, const std::vector<PrayTargetCfg>& targets,
                     const Callback<void(int index)>& onClaim);
    /// For each opening.
    void resetTargets() { _chests->reset(); }

    /// The box by which the player skips the animation of ten prayers. It is kept for each player under this word.
    void bindSkip(std::string_view word);
    bool isSkipping() const;

private:
    std::string getSkipKey() const;
    void showSkip() const;

    std::string _skipWord;
    Ref<AwardChests> _chests = make<AwardChests>(AwardChests::Lock::AllChests);
};
