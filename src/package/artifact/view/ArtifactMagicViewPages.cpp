/*
 * Fills the pages of the magic form screen from _form and sends the requests that its buttons lead
 * to. getPage derives the page that suits the form's state, and showPage switches the layout and
 * fills that one page only. The code reads _form without a null check, so a form must have been
 * chosen before a page is shown or a request is made.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/view/ArtifactMagicView.h"
#include "package/artifact/view/UnlockTaskRows.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kPermanent{603244}, kLevel{605405}, kWornBy{15220};
constexpr TextId kTooLittleSpirit{603225}, kAskToExchange{603248}, kAskToUseItem{917314};

ArtifactController& artifacts() {
    return ArtifactController::get();
}

}  // namespace

// The order of the tests decides: an activated form shows its attributes even if its config still
// lists tasks, and tasks come before any price. An exchange_tid of 0 means that nothing is
// exchanged, which leaves the item page.
ArtifactMagicView::Page ArtifactMagicView::getPage() const {
    if (_form->getIsActivate()) return Page::Attributes;
    if (!_form->getCfg().task_limit.empty()) return Page::Tasks;
    return _form->getCfg().exchange_tid != 0 ? Page::Spirit : Page::Item;
}

// The enum's value is also the state number of the container, Tasks being 0 and Spirit 3, so
// reordering Page without the layout would show the wrong panel.
void ArtifactMagicView::showPage(Page page) {
    _pages->setState(static_cast<int>(page));
    switch (page) {
        case Page::Tasks: return showTasks();
        case Page::Item: return showItem();
        case Page::Spirit: return showSpirit();
        case Page::Attributes: return showAttributes();
    }
}

// The claim handler copies the form's id, so it still names this form if another is chosen later.
// The other handler closes the view and therefore runs only while the view is alive.
void ArtifactMagicView::showTasks() {
    showUnlockTasks(
        *find("wt_tasks"),
        {.tasks = _form->getTasks(),
         .rules = _form->getCfg().task_limit,
         .onClaim = detached([id = _form->getID()](int taskId) { artifacts().reqGetMagicAward(id, taskId); }),
         .onGone = whileAlive([this] { close(); })});
}

void ArtifactMagicView::showItem() {
    const ItemCount& item = _form->getCfg().unlock_item;
    // Without an unlock item there is nothing to count, so the panel is hidden and the rest is
    // skipped.
    find("wt_item")->setVisible(item.tid != 0);
    if (item.tid == 0) return;
    const Amount held = Holdings::count(item.tid);
    PropItem::createItem(find("wt_itemIcon"), item, {.fit = true}).setItemCount(fmt::format("{}/{}", held, item.num));
    find<Label>("lab_getDesc")->setText(lang(_form->getCfg().get_desc));
    const auto go = find("btn_go"), use = find("btn_useItem");
    // Exactly one of the two buttons shows: with 3 of 5 held it is btn_go, with 5 of 5 it is
    // btn_useItem.
    go->setVisible(held < item.num);
    use->setVisible(held >= item.num);
    UIUtil::setRedDocVisible(use, true);
    onClick(go, [this] {
        close();
        UncommonStepController::get().openUncommonStepView();
    });
}

// Also serves a form that is already activated, which then gets a button back to its attributes.
void ArtifactMagicView::showSpirit() {
    const ItemCount price = _form->getPrice();
    const Amount held = Holdings::count(price.tid);
    find("btn_toAttributes")->setVisible(_form->getIsActivate());
    // The bar is capped at the price while the label keeps the real count: 120 held at a price of
    // 100 gives a full bar and "120/100".
    find<ProgressBar>("pb_spirit")
        ->setProgress(static_cast<double>(std::min(held, price.num)), static_cast<double>(price.num));
    find<Label>("lab_spirit")->setText(fmt::format("{}/{}", held, price.num));
    UIUtil::setRedDocVisible(find("btn_activate"), _form->getExchangeItemIsEnough());
    find("wt_spirit")->restack();
}

void ArtifactMagicView::showAttributes() {
    const ArtifactMagicCfg& cfg = _form->getCfg();
    // A limited form cannot be upgraded here, whatever its level; it gets the way to the spirit
    // page instead.
    const bool isLimited = _form->isLimited(), canUpgrade = !isLimited && _form->isCanUpgrade();
    find<List>("pgv_attrs")->setItems(_form->getCurLevAttr(), [](Widget& row, const AttrValue& attr) {
        showAttrRow(row, attr.type, attrValueText(attr));
    });
    find<Label>("lab_lv")->setText(lang(kLevel, _form->getLV()));
    find<Label>("lab_time")
        ->setText(isLimited ? TimeUtil::getRemainTime3(secondsUntil(_form->getTime())) : lang(kPermanent));

    const auto toSpirit = find("btn_toSpirit"), upgrade = find("btn_upgrade");
    toSpirit->setVisible(isLimited);
    UIUtil::setRedDocVisible(toSpirit, isLimited && _form->getExchangeItemIsEnough());
    upgrade->setVisible(canUpgrade);
    UIUtil::setRedDocVisible(upgrade, _form->getLvupMaterialEnough());
    // Null when the config has no entry for the current level; the cost slot is then given an
    // empty list, as it is when no upgrade is possible.
    const ArtifactMagicLevelCfg* level = findValue(cfg.lv_up_list, _form->getLV());
    _cost->show(canUpgrade && level ? level->cost : ItemCounts());
    // Tests isCanUpgrade itself, not canUpgrade, so a limited form with levels left shows neither
    // the upgrade button nor this mark.
    find("lab_full")->setVisible(_form->getLV() > 0 && !_form->isCanUpgrade());
    showWearer();
    // Comes after showWearer, since that call still changes which buttons are visible.
    find("wt_buttons")->restack();
    find("wt_attributes")->restack();
}

// Wearing and taking off exclude each other: the model's wearer of this form, or its absence,
// decides which button shows.
void ArtifactMagicView::showWearer() {
    const Ref<ArtifactVo> wearer = artifacts().getModel().getWearerOf(_form->getID());
    const auto label = find<Label>("lab_wearer");
    label->setVisible(static_cast<bool>(wearer));
    if (wearer) label->setText(lang(kWornBy, wearer->getName()));
    find("btn_wear")->setVisible(!wearer);
    find("btn_takeOff")->setVisible(static_cast<bool>(wearer));
}

/// A form that an item unlocks has no price.
void ArtifactMagicView::askToActivate() {
    const bool takesItem = getPage() == Page::Item;
    const ItemCount price = takesItem ? _form->getCfg().unlock_item : _form->getPrice();
    if (Holdings::count(price.tid) < price.num) return TipsController::get().showTips(kTooLittleSpirit);
    // For a limited form the request names the form in to_forever, not the one on screen. The id
    // is fixed before the question opens, so turning to another form cannot change what is
    // confirmed.
    const int bought = _form->isLimited() ? _form->getCfg().to_forever.value : _form->getID();
    const std::string name = lang(_form->getCfg().name);
    TipsController::get().openCustomTipsMessageView(
        takesItem ? lang(kAskToUseItem, name) : lang(kAskToExchange, price.num, name),
        detached([bought] { artifacts().reqActivityMagic(bought); }));
}

/// Opened by a link, the screen has no artifact; the leading one then wears the form.
void ArtifactMagicView::wear() {
    artifacts().reqArtifactMagic(_artifactId.value_or(ArtifactDefine::kLeadingId), _form->getID());
}

// Taking off is the same request as wearing, with 0 in place of the form's id. It goes to the
// artifact that wears the form, which need not be the one the screen was opened for; with no
// wearer nothing is sent.
void ArtifactMagicView::takeOff() {
    if (const Ref<ArtifactVo> wearer = artifacts().getModel().getWearerOf(_form->getID()))
        artifacts().reqArtifactMagic(wearer->getID(), 0);
}
