/*
 * Decides whether a notice is due, builds its picture and times how long it stays. create() asks
 * findDue() and calls show() on a result; otherwise _notice stays null, and pause(), resume() and
 * end() do nothing. Once it is shown, screens that open and close stop and restart the expiry. A
 * tap, the expiry or the opening of the seven-day screen calls end().
 */
#include "package/mainUI/view/SevenLoginNotice.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/signin/ActivitySignInController.h"
#include "package/activity/signin/ActivitySignInScreens.h"
#include "package/activity/signin/SevenLoginTables.h"
#include "package/activity/signin/model/ActivitySignInModel.h"
#include "package/global/KingData.h"

namespace {

constexpr ParamId<std::vector<int>> kSecondsByLogin{449};
constexpr int kOrder = 1000;

Ref<Widget> addPicture(Widget& parent, std::string_view name, const std::string& path) {
    const auto picture = parent.createChild<Picturebox>(name);
    picture->setPicture(path);
    picture->sizeToPicture();
    return picture;
}

}  // namespace

// With days 1 and 2 got and day 3 not, the first open day is 3 and the result is for day 2; a
// login count of 2 takes the seconds at index 2. No open day, no seconds for that count or a
// config without is_notice gives nothing.
std::optional<SevenLoginNotice::Due> SevenLoginNotice::findDue(const std::map<int, ITEM_AWARD_STATE>& gifts,
                                                               Amount loginCount) {
    const auto* next = findIf(gifts, [](const auto& gift) { return gift.second == ITEM_AWARD_STATE::NotGet; });
    if (!next) return std::nullopt;
    const int day = next->first - 1;
    const auto cfg = ConfigManager::getLoginSevenDayCfg(day);
    const std::vector<int> times = ConfigManager::getSystemParam(kSecondsByLogin);
    const int* seconds = tryAt(times, loginCount);
    if (getOr(gifts, day) != ITEM_AWARD_STATE::Got || !seconds || !cfg || !cfg->is_notice) return std::nullopt;
    return Due{day, *seconds};
}

Ref<SevenLoginNotice> SevenLoginNotice::create(Widget& group, const Widget& icon) {
    const auto notice = make<SevenLoginNotice>();
    const auto due = findDue(ActivitySignInController::get().getModel().getLoginGiftInfo(),
                             KingData::get().getAttrValue(AttributeDefine::KING_LOGIN_TIMES));
    if (due) notice->show(group, icon, *due);
    return notice;
}

void SevenLoginNotice::show(Widget& group, const Widget& icon, Due due) {
    _showTime = due.seconds;
    _notice = group.createChild("loginNotice");
    const auto picture = addPicture(*_notice, "imgLogin", fmt::format("png/login_seven/login_seven_{}.png", due.day));
    const auto words = addPicture(*_notice, "imgtxt", fmt::format("png/login_seven/login_seven_txt_{}.png", due.day));
    const Size size = picture->getSize();
    _notice->setSize(size);
    _notice->setZOrder(kOrder);
    picture->setPosition(size.center());

    // Near the left edge it hangs to the right of the icon instead.
    const double leftX = icon.getPositionX() - size.width / 2;
    // For a width of 180 the limit is 120: an icon at x 300 gives 210 and isn't mirrored, one at
    // 100 gives 10 and is.
    const bool isMirrored = leftX < size.width * 2 / 3;
    // Half of both heights, the time label and a gap of 10: heights of 90 and 150 with a label of
    // 20 give 150.
    const double below = (icon.getHeight() + size.height) / 2 + icon.find("lab_time")->getHeight() + 10;
    _notice->setPosition(isMirrored ? (size.width + icon.getWidth()) / 2 : leftX, icon.getPositionY() - below);
    picture->setFlippedX(isMirrored);
    words->setPosition(size.width / 2 + 10, isMirrored ? 55 : 65);
    words->setRotation(isMirrored ? 10 : 350);

    _notice->setClickHandler(whileAlive([this] { end(); }));
    addGlobalEventHandler(Event::UI_OPEN, [this](const UIChange& opened) {
        if (opened.name == UI::LoginSevenDayView) end();
        if (!containsText(opened.name.name, "MainUI")) pause();
    });
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& closed) {
        if (closed.name != UI::LoginSevenDayView) resume();
    });
    resume();
}

void SevenLoginNotice::resume() {
    // Starts over with the full time; the check on _expiry keeps a second closed screen from
    // adding a second timer.
    if (_notice && !_expiry) _expiry = performWithDelay(_notice, whileAlive([this] { end(); }), _showTime);
}

void SevenLoginNotice::pause() {
    if (_notice && _expiry) _notice->stopAction(std::exchange(_expiry, nullptr));
}

void SevenLoginNotice::end() {
    // Without a notice no request goes out. A plain destroy(), as when the main view is torn down,
    // sends none either.
    if (!_notice) return;
    ActivitySignInController::get().reqSevenLoginForeshow();
    destroy();
}

void SevenLoginNotice::onDestroy() {
    // The handlers hold a bare pointer to this object and must not outlive it.
    removeAllGlobalEventHandler();
    if (_notice) std::exchange(_notice, nullptr)->destroy();
}
