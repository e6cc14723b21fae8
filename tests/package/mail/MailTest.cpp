/*
 * Shows the mail screens and checks the rules behind them. The scenarios open their views by the
 * global events that the game itself fires. One test plays through the mailbox by taps, and the
 * others push packets as the server would, then compare the model's order, its lists of what can
 * be taken or deleted, and the events that were fired. An EventLog is emptied by take(), so each
 * expectation covers what happened since the last.
 */
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/GameData.h"
#include "package/mail/MailController.h"
#include "package/mail/MailEvents.h"
#include "package/mail/MailScreens.h"
#include "package/mail/model/MailModel.h"
#include "package/mail/model/vo/MailVo.h"
#include "package/props/PropsScreens.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre, testing::IsEmpty;

namespace {

constexpr int kDiamondTid = 3;

MailModel& mails() {
    return MailController::get().getModel();
}

// The id doubles as the title. With hasItems the mail carries five of tid 3, the item that
// kDiamondTid names.
ServerMail mail(const char* id, MailState state, std::int64_t sentAt, bool hasItems = false) {
    ServerMail record{.id = MailId(id), .state = state, .send_time = sentAt, .title = id};
    if (hasItems) record.attach_list = {{.tid = 3, .num = 5}};
    return record;
}

// The ids in the order in which the model lists them, for ordinary mail and not for notices.
std::vector<std::string> shownOrder() {
    return mapped(mails().getMailList(MailType::Mail), [](const Ref<MailVo>& each) { return each->getId().value; });
}

}  // namespace

SCENARIO(MailView) {
    fireGlobalEvent(Event::MAIL_OPEN_VIEW);
}
SCENARIO(MailListView) {
    fireGlobalEvent(Event::MAIL_OPEN_VIEW);
}
SCENARIO(MailNoticeView) {
    fireGlobalEvent(Event::MAIL_OPEN_VIEW);
    game.settle();
    game.tapText("Notices");
}
SCENARIO(MailContentView) {
    fireGlobalEvent(Event::MAIL_OPEN_CONTENT_VIEW, mails().getMailVo(MailType::Mail, MailId("803")));
}
SCENARIO(MailContentView, .variant = "taken") {
    fireGlobalEvent(Event::MAIL_OPEN_CONTENT_VIEW, mails().getMailVo(MailType::Mail, MailId("804")));
}
SCENARIO(MailContentView, .variant = "letter") {
    fireGlobalEvent(Event::MAIL_OPEN_CONTENT_VIEW, mails().getMailVo(MailType::Mail, MailId("802")));
}

TEST(Mail, APlayerReadsTakesTakesAllAndDeletes) {
    TestGame game;
    tapAndSettle(game, fmt::format("btn_func{}", static_cast<int>(Func_ID_Email)));
    ASSERT_THAT(shownOrder(), ElementsAre("801", "802", "803", "804", "805"));

    const Amount diamonds = Holdings::count(kDiamondTid);
    game.tapText("Arena Rewards");
    game.settle();
    EXPECT_TRUE(game.shows("place 26"));
    // Opening the mail has marked it as read. The one still unread is 802, which is why it alone
    // survives the deletion below.
    EXPECT_EQ(mails().getUnreadMailNum(), 1);
    tapAndSettle(game, "btn_get");
    EXPECT_EQ(Holdings::count(kDiamondTid), diamonds + 51);
    Game().UI.closeUI(UI::GetItemView);
    EXPECT_FALSE(game.find("btn_get")->isEnabled());
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "btn_get_all");
    // Counted from the start: 51 from the single mail and 50 more from the rest.
    EXPECT_EQ(Holdings::count(kDiamondTid), diamonds + 101);
    Game().UI.closeUI(UI::GetItemView);
    tapAndSettle(game, "btn_get_all");
    EXPECT_TRUE(game.shows("no items to take"));
    // One request for the single mail and one for the first tap on the button for all. The second
    // tap finds nothing to take and sends nothing.
    EXPECT_EQ(game.sent<CS_MAIL_EXTRACT>().size(), 2u);

    tapAndSettle(game, "btn_delete_read");
    EXPECT_THAT(shownOrder(), ElementsAre("802")) << "nobody has read it";
    tapAndSettle(game, "btn_delete_read");
    EXPECT_TRUE(game.shows("no mail to delete"));

    game.tapText("A word from the guild");
    game.settle();
    // This letter has no attachments, so there is nothing to offer for taking.
    EXPECT_FALSE(game.isVisible("btn_get"));
    tapAndSettle(game, "btn_delete");
    EXPECT_FALSE(game.isOpen(UI::MailContentView));
    EXPECT_TRUE(game.shows("You have no mail"));
}

TEST(Mail, ThoseWithSomethingToDoLeadAndOnlyTheDoneCanGo) {
    TestGame game;
    using enum MailState;
    // Sent in a jumbled order, with send times chosen so that sorting by time alone would give a
    // different result.
    game.push(SC_MAIL_LIST{MailType::Mail,
                           {mail("taken", Extracted, 90, true), mail("old letter", Read, 10), mail("letter", Read, 80),
                            mail("gift", Read, 5, true), mail("new gift", Unread, 1, true), mail("new", Unread, 2)}});
    // Unread mail leads, then mail with items still to take, then the rest, with the newest first
    // within a group. So "gift", sent at 5, stands before "taken", sent at 90.
    EXPECT_THAT(shownOrder(), ElementsAre("new", "new gift", "gift", "taken", "letter", "old letter"));
    // Mail can go once it is read and holds nothing to take. Whether it was read does not matter
    // for taking, so "new gift" is in the list below.
    EXPECT_THAT(mails().getCanDeleteMailIdList(), ElementsAre(MailId("taken"), MailId("letter"), MailId("old letter")));
    EXPECT_THAT(mails().getCanExtractMailIdList(), ElementsAre(MailId("new gift"), MailId("gift")));
}

TEST(Mail, AnItemThatTheClientDoesNotKnowCanStillBeTaken) {
    TestGame game;
    game.expectError("can't find the item:99");
    ServerMail gift = mail("gift", MailState::Read, 1);
    // The client has no entry for tid 99 and logs an error, but the mail still counts as holding
    // something. Were the item dropped, the mail could be deleted with the gift inside.
    gift.attach_list = {{.tid = 99, .num = 1}};
    game.push(SC_MAIL_LIST{MailType::Mail, {gift}});
    EXPECT_THAT(mails().getCanExtractMailIdList(), ElementsAre(MailId("gift")));
    EXPECT_THAT(mails().getCanDeleteMailIdList(), IsEmpty());
}

TEST(Mail, AChangeKeepsTheMailAndCountsTheUnread) {
    TestGame game;
    EventLog events(Event::MAIL_UPDATE, Event::MAIL_STATE_UPDATE, Event::MAIL_UNREAD_NUM_UPDATE);
    game.push(SC_MAIL_UPDATE{MailType::Notice, {mail("1", MailState::Unread, 1)}, {}});
    EXPECT_THAT(events.take(), IsEmpty()) << "no list of notices has come";
    game.push(SC_MAIL_LIST{MailType::Mail, {mail("1", MailState::Unread, 1), mail("2", MailState::Unread, 2)}});
    EXPECT_THAT(events.take(), ElementsAre("MAIL_UNREAD_NUM_UPDATE"));

    const Ref<MailVo> first = mails().getMailVo(MailType::Mail, MailId("1"));
    // Mail 1 changes, 3 is new, 2 is removed, and 9 is unknown and passed over. Unread mail falls
    // from two to one, hence both events.
    game.push(SC_MAIL_UPDATE{
        MailType::Mail, {mail("1", MailState::Read, 3), mail("3", MailState::Unread, 1)}, {MailId("2"), MailId("9")}});
    EXPECT_THAT(events.take(), ElementsAre("MAIL_UNREAD_NUM_UPDATE", "MAIL_UPDATE"));
    // The reference was taken before the update, so the mail was changed in place and an open view
    // would keep a valid object.
    EXPECT_EQ(first->getState(), MailState::Read);
    // Mail 3 leads because it is unread, although 1 now has the later send time.
    EXPECT_THAT(shownOrder(), ElementsAre("3", "1"));
    game.push(SC_MAIL_STATE_UPDATE{MailType::Mail, {{MailId("3"), MailState::Read}, {MailId("9"), MailState::Read}}});
    EXPECT_THAT(events.take(), ElementsAre("MAIL_STATE_UPDATE", "MAIL_UNREAD_NUM_UPDATE"));
    EXPECT_EQ(mails().getUnreadMailNum(), 0);
}

TEST(Mail, TheExpiryLineTellsTheWholeLifetime) {
    TestGame game;
    ServerMail record = mail("1", MailState::Read, GameData::get().getServerTime() - 3 * 86400);
    // Sent three days ago and kept for seven days from sending. The line must say 7d, the span
    // between the two times, and not the 4 days that remain. An expiry of 0 below means that the
    // mail is kept for good.
    record.expire_time = record.send_time + 7 * 86400;
    fireGlobalEvent(Event::MAIL_OPEN_CONTENT_VIEW, make<MailVo>(record));
    EXPECT_EQ(game.text("lbl_expire_time"), "Storage: 7d");
    record.expire_time = 0;
    fireGlobalEvent(Event::MAIL_OPEN_CONTENT_VIEW, make<MailVo>(record));
    EXPECT_EQ(game.text("lbl_expire_time"), "Storage: Permanent");
}
