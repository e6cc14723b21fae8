/*
 * Offers a paid course and starts its payment. Opening looks up the course and packs it into an
 * offer; showOffer draws that and keeps its pay id, which the buy button sends later. An offer
 * must therefore have been shown before the button is of use.
 */
#include "package/uncommonstep/view/UnLockUncommonRiseView.h"

#include "base/Log.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/MoneyTexts.h"
#include "package/uncommonstep/DanTables.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kTitle{608647}, kNote1{608650}, kNote2{608651}, kNote3{608652};
/// Around the price.
constexpr TextId kBuyFor{25449};

}  // namespace

void UnLockUncommonRiseView::bindAllEvents() {
    onClick("btn_buy", [this] {
        VIPController::get().sendPayByPayIDItemType(_payId);
        logInfo("{}", _payId);
        close();
    });
}

void UnLockUncommonRiseView::active(const DanCourseSale& sale) {
    // The result is dereferenced at once, so the sale's group must have a row in the course table.
    const auto course = ConfigManager::getDanCourseCfg(sale.buyGroup);
    showOffer({.payId = sale.payId,
               .price = sale.price,
               .purchaseAward = course->purchase_award,
               .unlockedAward = course->summary_unlock_award,
               .title = kTitle,
               .notes = {kNote1, kNote2, kNote3},
               .picture = "png/uncommon_course_bg.png"});
}

void UnLockUncommonRiseView::showOffer(const CourseOffer& offer) {
    _payId = offer.payId;
    find<Label>("lab_title")->setText(lang(offer.title));
    find("img_top")->setPicture(offer.picture);
    // The layout may hold more labels than the offer has notes: with 3 notes a fourth label gets
    // null and is hidden.
    for (int index = 0; const Ref<Label>& note : findNumbered<Label>("rlab_info")) {
        const TextId* text = tryAt(offer.notes, index++);
        note->setVisible(text != nullptr);
        if (text) note->setText(lang(*text));
    }
    // Runs after the loop, when it is settled which notes are visible.
    find("wt_notes")->restack();
    showAwards(find("pgv_award1"), offer.purchaseAward);
    showAwards(find("pgv_award2"), offer.unlockedAward);
    // The price comes in hundredths, so 1250 is shown as 12.5.
    find<Button>("btn_buy")->setText(lang(kBuyFor, offer.price / 100.0));
}
