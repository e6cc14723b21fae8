/*
 * Lets the player draw and open a red packet, where the buttons only send requests and the page
 * changes when the server's info arrives. onPacket keeps the latest info: a new award type other
 * than 0 spins the strip, and other info is drawn at once unless the strip is spinning. When the
 * strip comes to rest, its callback stops the timer, redraws from the latest info and lets an
 * unopened packet drop in. The drawing methods read the stored info without a check, so they may
 * run only after the first info.
 */
#include "package/activity/wish/view/CarnivalRedPacketView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/ActivityWishEvents.h"
#include "package/common/CommonTexts.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kTitle{603091}, kLuckyNotice{603092}, kLuckyCaption{603093}, kOwnNumber{603095}, kNoNumber{603101};
constexpr TextId kNobodyYet{789};
constexpr int kUnopened = 1;
constexpr double kAwardScale = 0.8, kLuckyAwardScale = 0.68;
/// Above the mask while the packet waits, and above the opened packet.
constexpr int kTitleOverMask = 10, kTitleOverPacket = 30;
constexpr double kDropFrom = 1280, kDropSeconds = 0.6, kDropRate = 0.3, kLightTurn = 3;

ActivityWishController& wishes() {
    return ActivityWishController::get();
}

}  // namespace

HallLook CarnivalRedPacketView::getLook() const {
    return {.background = PathUtil::getPngPath("carnival_red_packet_bg")};
}

void CarnivalRedPacketView::bindAllEvents() {
    onClick("btn_draw", [this] {
        if (!_strip->isSpinning()) wishes().reqGetRedPacketType(getActivityId());
    });
    onClick("btn_records", [this] { wishes().reqCarnivalRedRecord(getActivityId(), CarnivalRecordKind::RedPackets); });
    onClick("btn_luckyRecords",
            [this] { wishes().reqCarnivalRedRecord(getActivityId(), CarnivalRecordKind::LuckyNumbers); });
    onClick(_closed, [this] {
        // The packet can be seen while it still falls, so the flag holds back a click until it has
        // landed.
        if (!_isDropping) wishes().reqOpenRedPacket(getActivityId());
    });
}

void CarnivalRedPacketView::addAllGlobalEventHandler() {
    hear(Event::Carnival_Red_Packet_Info, &CarnivalRedPacketView::onPacket);
}

void CarnivalRedPacketView::setUp() {
    needsData(find("btn_draw"));
    _title.as<Label>()->setText(lang(CommonText::kAlignCenter, lang(kTitle)));
    find<Label>("rlab_luckyNotice")->setText(lang(CommonText::kAlignCenter, lang(kLuckyNotice)));
    find<Label>("lab_luckyCaption")->setText(lang(kLuckyCaption));
    // These parts stay hidden until the first info comes, and redraw then shows the ones that
    // apply.
    for (const char* part : {"wt_stripPanel", "wt_packetPanel", "img_mask", "wt_luck"}) find(part)->setVisible(false);
    _light->runAction(act::repeatForever(
        act::progress(kLightTurn, whileAlive([this](double done) { _light->setRotation(360 * done); }))));
}

void CarnivalRedPacketView::deactive() {
    // showStrip sets a timer only while the handle is 0, so a handle left over would keep it from
    // setting one the next time.
    _ticking = 0;
    // This also drops the callback of a running spin, so no redraw or drop follows from it.
    _strip->stop();
    endDrop();
}

void CarnivalRedPacketView::onPacket(const SC_CARNIVAL_RED_PACKET& packet) {
    // The first info has nothing to compare with, so a packet drawn earlier shows without a spin.
    // After that, a change of award type from 0 to 3 spins, while 3 to 3 or 3 to 0 does not.
    const bool isDrawn = _packet && packet.award_type != 0 && packet.award_type != _packet->award_type;
    _packet = packet;
    if (isDrawn) return spin();
    // Whatever else is new shows once the strip has come to rest.
    if (!_strip->isSpinning()) redraw();
}

void CarnivalRedPacketView::redraw() {
    // An award type of 0 means that nothing is drawn yet.
    _packet->award_type == 0 ? showStrip() : showPacket();
    showLuck();
}

void CarnivalRedPacketView::showStrip() {
    find("wt_stripPanel")->setVisible(true);
    find("wt_packetPanel")->setVisible(false);
    find("img_mask")->setVisible(false);
    _strip->build(_packet->type_count);
    // Redraws can come here many times, and a second timer would move the strip at twice the
    // speed.
    if (!_ticking) _ticking = setTimer(RedPacketStrip::kTick, [this] { _strip->tick(); });
    // One tick right away sets the alpha of new packets, which build leaves alone.
    _strip->tick();
}

void CarnivalRedPacketView::spin() {
    // The spin advances only by ticks, so the strip must be built and its timer running.
    showStrip();
    _strip->spin(_packet->award_type, whileAlive([this] {
                     // The handle is 0 before the redraw, so that showStrip can set a new timer if
                     // the award type went back to 0 during the spin.
                     killTimer(std::exchange(_ticking, 0));
                     redraw();
                     // Info that came during the spin may say that the packet is open already, and
                     // then nothing drops.
                     if (_packet->packet_stage == kUnopened) dropIn();
                 }));
}

void CarnivalRedPacketView::showPacket() {
    const bool isClosed = _packet->packet_stage == kUnopened;
    find("wt_stripPanel")->setVisible(false);
    find("wt_packetPanel")->setVisible(true);
    find("img_mask")->setVisible(isClosed);
    find("wt_closed")->setVisible(isClosed);
    find("wt_opened")->setVisible(!isClosed);
    _title->setZOrder(isClosed ? kTitleOverMask : kTitleOverPacket);
    // A closed packet shows its kind only; the award and the number are filled in once it is open.
    if (isClosed) return RedPacketStrip::showKind(*_closed, _packet->award_type);

    RedPacketStrip::showKind(*find("wt_opened"), _packet->award_type, true);
    PropItem::createItem(find("wt_award"), {_packet->award_item_tid, _packet->award_num}, {.scale = kAwardScale});
    const auto item = ConfigManager::getItemConfig(_packet->award_item_tid);
    const auto name = find<Label>("lab_award");
    name->setText(item ? item->name : "");
    name->setTextColor(ColorUtil::TINT_COLOR_LIST[item ? item->quality : 0].value_or(ColorUtil::TINT_WHITE));
    const int number = _packet->self_luck_num;
    find<Label>("rlab_ownNumber")->setText(number == 0 ? lang(kNoNumber) : lang(kOwnNumber, number));
}

void CarnivalRedPacketView::showLuck() {
    find("wt_luck")->setVisible(true);
    // An id of 0 means no winner yet: the number is hidden and a placeholder stands for the name,
    // but the award shows either way.
    const bool hasWinner = _packet->system_luck_id != 0;
    const auto number = find<Label>("lab_luckyNumber");
    number->setVisible(hasWinner);
    number->setText(_packet->system_luck_id);
    find<Label>("lab_luckyName")->setText(hasWinner ? _packet->system_luck_name : lang(kNobodyYet));
    PropItem::createItem(find("wt_luckyAward"), {_packet->lucky_item_tid, _packet->lucky_num},
                         {.isShowNum = false, .scale = kLuckyAwardScale});
    find<Label>("lab_luckyNum")->setText(_packet->lucky_num);
}

// Starts the packet at a height of 1280, has it fall for 0.6 seconds and then rocks it for 0.05 +
// 0.1 + 0.05, so clicks are ignored for about 0.8 seconds. The last turn leaves a tilt of 3
// degrees, which endDrop sets back to 0.
void CarnivalRedPacketView::dropIn() {
    using namespace act;
    _isDropping = true;
    _light->setVisible(false);
    _closed->setPositionY(kDropFrom);
    _closed->runAction(sequence(easeOut(moveTo(kDropSeconds, _restPlace), kDropRate), rotateTo(0.05, -10),
                                rotateTo(0.1, 10), rotateTo(0.05, 3), call(whileAlive([this] { endDrop(); }))));
}

// Runs as the last step of a drop and also from deactive, so it must work at any point of a drop
// and without one.
void CarnivalRedPacketView::endDrop() {
    _isDropping = false;
    _closed->stopAllActions();
    _closed->setPosition(_restPlace);
    _closed->setRotation(0);
    _light->setVisible(true);
}
