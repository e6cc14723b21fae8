/*
 * Lets a member contribute to the guild in one of several ways and open the boxes for the day's
 * total. GuildContributeView draws its rows and boxes from GuildModel and the guild's level and
 * experience from KingData. Clicks only send requests through GuildController, and the view is
 * redrawn when the matching events come. A box can also be looked into, which opens the small
 * award dialog at the end.
 */
#include "package/guild/view/GuildContributeViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/model/GuildModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kHelp{197}, kLevel{37033}, kMemberLimit{195}, kContribute{196};
constexpr TextId kContributionGain{27026}, kExpGain{850};
constexpr AudioId kOpenChest{2208};
// In the order of the box ids: box 1 uses the first animation.
constexpr std::array kChests{"E51085_QM", "E51086_QM", "E51087_QM"};

/// By the place of the row.
struct Description {
    TextId text;
    Color color;
};
constexpr std::array kDescriptions{Description{TextId{203}, Color::hex(0xb866e3)},
                                   Description{TextId{204}, Color::hex(0xdac278)},
                                   Description{TextId{205}, Color::hex(0xff7757)}};

GuildModel& guild() {
    return GuildController::get().getModel();
}

std::string gainText(TextId label, const ItemCount& gain) {
    // The icon is part of the text, so the label that receives this must be a RichLabel.
    return lang(CommonText::kAlignLeft,
                fmt::format("{}<image valign=center width=39 height=39 src={}></image><font color='#139020'>{}</font>",
                            lang(label), PathUtil::getItemIconPath(gain.tid), gain.num));
}

// Compares the cost with what the player holds before asking the server, so a lack is reported at
// once and no request is sent. Holding exactly the cost is enough.
void contribute(int kind) {
    const ItemCount cost = GuildModel::getContributeNeedMoeny(kind);
    if (Holdings::count(cost.tid) >= cost.num) return GuildController::get().reqGuildCotribute(kind);
    const bool isCoin = cost.tid == Holdings::kCoinTid;
    // Any currency other than coins is reported as a lack of diamonds, so a third kind of cost
    // would need its own message.
    TipsController::get().showTips(isCoin ? CommonText::kNotEnoughCoins : CommonText::kNotEnoughDiamonds);
}

// Fills one row. The picture, gains and cost follow the kind's id, but the description follows the
// row's place, so the order of the list decides which text a kind gets.
void fillKind(Widget& row, const GuildContribution& kind, int place) {
    row.find("img_kind")->setPicture(fmt::format("txt_cn_guild_100{}.png", kind.id));
    // A row beyond the table is left with whatever text and color its label already has.
    if (const Description* description = tryAt(kDescriptions, place)) {
        const auto label = row.find<Label>("lab_describe");
        label->setText(lang(description->text));
        label->setTextColor(description->color);
    }
    const ItemCounts gains = GuildModel::getContributeAwardExp(kind.id);
    // The model's list is read by position: the first entry is the contribution gained and the
    // last the guild's experience. Changing the order there would swap the two labels.
    row.find<RichLabel>("rlab_award")->setText(gains.empty() ? "" : gainText(kContributionGain, gains.front()));
    row.find<RichLabel>("rlab_exp")->setText(gains.empty() ? "" : gainText(kExpGain, gains.back()));

    const ItemCount cost = GuildModel::getContributeNeedMoeny(kind.id);
    row.find<RichLabel>("rlab_cost")
        ->setText(lang(CommonText::kAlignCenter,
                       fmt::format("<image valign=center width=30 height=30 src={}></image>{} {}",
                                   PathUtil::getItemIconPath(cost.tid), cost.num, lang(kContribute))));
    // The enum starts at 1 and the container at 0, so the states in the UI file must follow the
    // enum's order.
    row.find<StateContainer>("sc_state")->setState(static_cast<int>(kind.state) - 1);
    // Captures only the id, by value, because the reference to the kind is gone by the time of the
    // click.
    row.find("btn_contribute")->setClickHandler(detached([id = kind.id] { contribute(id); }));
}

ITEM_AWARD_STATE awardStateOf(GuildContributeState box) {
    switch (box) {
        case GuildContributeState::Ready: return ITEM_AWARD_STATE::CanGet;
        case GuildContributeState::Done: return ITEM_AWARD_STATE::Got;
        // Any state other than Ready and Done shows the box as not yet to be had.
        default: return ITEM_AWARD_STATE::NotGet;
    }
}

}  // namespace

void GuildContributeView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
}

void GuildContributeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateGuildContribute, &GuildContributeView::refresh);
    // A change of experience alone redraws just the level, member limit and bar, without
    // rebuilding the rows and the boxes.
    addGlobalEventHandler(Event::UpdateGuildExp, &GuildContributeView::refreshExp);
}

void GuildContributeView::active() {
    // Clears the chests of an earlier showing before refresh puts them up again.
    _chests->reset();
    refresh();
}

void GuildContributeView::refresh() {
    refreshExp();
    find<List>("pgv_kinds")->setItems(guild().getContributeList(), &fillKind);
    showBoxes();
}

void GuildContributeView::refreshExp() {
    const KingData& king = KingData::get();
    find<Label>("lab_level")->setText(lang(kLevel, king.getGuildLvl()));
    find<Label>("lab_members")->setText(lang(kMemberLimit, king.getGuildNextLvlMaxNum()));
    // A guild of the highest level needs no more.
    const auto need = static_cast<double>(king.getGuildMaxExp());
    // The test also keeps the division from running with 0. For example, 45 of 60 gives 75.
    const double percent = need > 0 ? static_cast<double>(king.getGuildExp()) / need * 100 : 100;
    // Only the bar is capped: at 90 of 60 it is full, while the label reads 150%.
    find<ProgressBar>("pb_exp")->setProgress(std::min(percent, 100.0), 100);
    find<Label>("lab_exp")->setText(fmt::format("{:.0f}%", percent));
}

void GuildContributeView::showBoxes() {
    const Amount today = guild().getContribute();
    find<Label>("lab_today")->setText(today);
    // The bar stops at the day's maximum, but the label above it shows the full total.
    find<ProgressBar>("pb_today")
        ->setProgress(static_cast<double>(std::min(today, GuildDefine::GUILD_MAX_CONTRIBUTE)),
                      static_cast<double>(GuildDefine::GUILD_MAX_CONTRIBUTE));
    for (const GuildContribution& box : guild().getContributeAwardList()) {
        // Box ids start at 1 and the array at 0. A box without an animation is skipped before its
        // widget is looked up, so a fourth box needs an entry in kChests as well as a wt_box4 in
        // the UI file.
        const auto* animation = tryAt(kChests, box.id - 1);
        if (!animation) continue;
        const Ref<Widget> place = find(fmt::format("wt_box{}", box.id));
        Game().Audio.setBtnAudioId(place, kOpenChest);
        _chests->show(place, *animation,
                      {.state = awardStateOf(box.state),
                       .onClaim = detached([id = box.id] { GuildController::get().reqGuildContributeBox(id); }),
                       .onLook = detached([id = box.id] {
                           GuildController::get().openGuildContributeAwardView(GuildModel::getContributeAwardItem(id));
                       })});
    }
}

void GuildContributeAwardView::bindAllEvents() {
    onClick("btn_ok", &GuildContributeAwardView::close);
}

void GuildContributeAwardView::active(const ItemCounts& awards) {
    // The caller passes the contents in, so this dialog serves any box and needs no event to stay
    // current.
    showAwards(find("pgv_awards"), awards);
}
