/*
 * Wires the buttons around the shown hero once in setUp, then brings them in line with that hero
 * at each redraw. An add-on goes through three steps whose order matters: showAddOn decides its
 * visibility, showDot records its red dot in _dots, and updateBtnShow lays out what is visible.
 * The flags _isShowBtn and _isShowBase say which group is unfolded, and while either is set the
 * catcher is up, whose tap folds both. refreshAddOns and refreshRedDots repeat parts of this for
 * single add-ons.
 */
#include "package/hero/detail/view/HeroButtons.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/chat/model/ChatDefine.h"
#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/view/HeroAddOnButtons.h"

using HeroAddOnButtons::Look;

namespace {

constexpr TextId kUnfold{27139}, kFold{27140};

/// The unfolded add-ons stand in two columns, from the bottom right.
constexpr int kColumns = 2;
// The foot counts once in each button's offset and twice in the height of the background.
constexpr double kPitch = 80, kFoot = 10;
/// Of a group with one button.
constexpr double kLoneWidth = 96;

constexpr std::string_view kLockedPicture = "hero_info_48.png", kUnlockedPicture = "hero_info_53.png";

constexpr std::pair<std::string_view, ChatDefine::channelID> kShareButtons[]{
    {"btn_cross", ChatDefine::channelID::corssServer},
    {"btn_world", ChatDefine::channelID::world},
    {"btn_guild", ChatDefine::channelID::guild},
};

}  // namespace

// Has to run before the first redraw, because it records the places from which the layout later
// moves the buttons. The handlers ask for hero() and shown() at the tap, so one binding serves
// whichever hero is on show.
void HeroButtons::setUp() {
    // These names must keep the order of AddOn, since the position in _addOns is the enum's value:
    // btn_zhenfa, third here, gets 2, which is AddOn::ZhenFa.
    for (const std::string_view name : {"btn_fashion", "btn_excluvise", "btn_zhenfa", "btn_equipExlcusive",
                                        "btn_skillFashion", "btn_resetHero", "btn_destiny"}) {
        const auto addOn = static_cast<AddOn>(_addOns.size());
        _addOns.push_back(find<Button>(name));
        onClick(_addOns.back(), [this, addOn] { open(addOn); });
    }
    _origin = getButton(AddOn::Destiny)->getPosition();
    _voicePlace = _voice->getPosition();
    _baseWidth = _baseBack->getWidth();

    onClick(_stateButton, [this] { onStateButton(); });
    onClick(_moreButton, [this] {
        _isShowBase = !_isShowBase;
        _baseGroup->setVisible(_isShowBase);
        refreshCatcher();
    });
    onClick(_catcher, [this] { fold(); });

    onClick(_voice, [this] { Game().Audio.playHeroSound(hero()->getTid()); });
    onClick(find("btn_comment"), [this] {
        HeroDetailController::get().CSGetHeroComment(hero()->getTid(), hero()->getStar(), hero()->getLevel());
    });
    onClick(find("btn_lock"), [this] { HeroController::get().CSHeroLock(hero()->getId(), !hero()->isLock()); });
    onClick(_collect, [this] { Game().UI.openUI(UI::HeroCollectView, {hero(), _list}); });

    onClick(find("btn_share"), [this] { onShare(true); });
    onClick(_share, [this] { onShare(false); });
    for (const auto& [name, channel] : kShareButtons)
        onClick(find(name), [this, channel] {
            HeroController::get().CSShareHero(hero()->getId(), channel);
            onShare(false);
        });
}

void HeroButtons::deactive() {
    onShare(false);
}

void HeroButtons::onShare(bool isShown) {
    _share->setVisible(isShown);
}

void HeroButtons::redraw() {
    _collect->setVisible(shown().isTemplate && !shown().isMaterial());
    refreshCollectRed();
    find("btn_lock.img_icon")->setPicture(hero()->isLock() ? kLockedPicture : kUnlockedPicture);
    for (std::size_t index = 0; index < _addOns.size(); ++index) {
        showAddOn(static_cast<AddOn>(index));
        showDot(static_cast<AddOn>(index));
    }
    // Each redraw starts with both groups folded. The flags are cleared first because
    // updateBtnShow reads _isShowBtn, and updateBaseBtnState hides the base group of a hero that
    // folds without looking at _isShowBase.
    _isShowBtn = _isShowBase = false;
    updateBtnShow();
    updateBaseBtnState();
    refreshCatcher();
}

void HeroButtons::refreshCollectRed() {
    UIUtil::setRedDocVisible(_collect, shown().isDemo() && hero()->getCanGetCollectAward());
}

void HeroButtons::updateBaseBtnState() {
    const bool isOwned = !shown().isTemplate && !shown().isSwornPreview;
    for (const std::string_view name : {"btn_comment", "btn_lock", "btn_share"}) find(name)->setVisible(isOwned);

    // In the preview of a sworn hero the voice is alone in its group.
    _baseBack->setWidth(isOwned ? _baseWidth : kLoneWidth);
    // The comment button is hidden in the second case, so its place is free for the voice.
    _voice->setPosition(isOwned ? _voicePlace : find("btn_comment")->getPosition());

    // A hero to be looked at has nothing to fold: its voice stands where the others have the button for more.
    const bool folds = !shown().isDemo();
    _moreButton->setVisible(folds);
    _baseBack->setVisible(folds);
    _baseGroup->setVisible(!folds);
    if (!folds) _voice->setScreenPosition(_moreButton->getScreenPosition());
}

void HeroButtons::showAddOn(AddOn addOn) {
    const Look look = HeroAddOnButtons::getLook(addOn, shown());
    getButton(addOn)->setVisible(look != Look::Hidden);
    getButton(addOn)->setGray(look == Look::Grey);
}

// Reads the button's visibility, so showAddOn must come first. A hidden add-on leaves _dots and
// can't put a dot on the button that unfolds the group.
void HeroButtons::showDot(AddOn addOn) {
    const bool isShown = getButton(addOn)->isVisible() && HeroAddOnButtons::hasRedDot(addOn, shown());
    UIUtil::setRedDocVisible(getButton(addOn), isShown);
    isShown ? void(_dots.insert(addOn)) : void(_dots.erase(addOn));
}

// updateBtnShow still works with the old _dots; refreshRedDots then updates them and sets the dot
// of the state button again.
void HeroButtons::refreshAddOns(std::initializer_list<AddOn> addOns) {
    for (const AddOn addOn : addOns) showAddOn(addOn);
    updateBtnShow();
    refreshCatcher();
    refreshRedDots(addOns);
}

void HeroButtons::refreshRedDots(std::initializer_list<AddOn> addOns) {
    for (const AddOn addOn : addOns) showDot(addOn);
    updateBtnStateRedDoc();
}

// Only visible buttons are counted, so hidden ones leave no gaps. Five of them give (5 + 1) / 2 =
// 3 rows and a background 3 * 80 + 2 * 10 = 260 high; the fourth, index 3, falls in column 1 and
// row 1 and stands at _origin + (-80, 90). A demo hero gets an empty list, which hides the group
// and its button.
void HeroButtons::updateBtnShow() {
    _btnPosList = shown().isDemo() ? std::vector<Ref<Button>>() : filtered(_addOns, &Button::isVisible);
    const int count = static_cast<int>(_btnPosList.size()), rows = (count + kColumns - 1) / kColumns;
    // A single button needs no folding: it stands in the place of the button that would unfold it.
    const bool folds = count >= 2;
    // A group that shrinks below two buttons while open counts as folded from here on, or the
    // catcher would stay up for it.
    _isShowBtn = _isShowBtn && folds;
    _stateButton->setVisible(folds);
    _groupBack->setVisible(folds);
    _groupBack->setHeight(rows * kPitch + 2 * kFoot);
    _group->setVisible(folds ? _isShowBtn : count == 1);
    for (int index = 0; const Ref<Button>& button : _btnPosList) {
        const int column = index % kColumns, row = index / kColumns;
        button->setPosition(_origin + Vec2{-column * kPitch, row * kPitch + kFoot});
        if (!folds) button->setScreenPosition(_stateButton->getScreenPosition());
        ++index;
    }
    refreshLabel();
    updateBtnStateRedDoc();
}

// Stands in for the dots of the add-ons while these are folded away.
void HeroButtons::updateBtnStateRedDoc() {
    UIUtil::setRedDocVisible(_stateButton, !_isShowBtn && !_dots.empty());
}

void HeroButtons::refreshLabel() {
    find<Label>("lab_state")->setText(lang(_isShowBtn ? kFold : kUnfold));
}

void HeroButtons::refreshCatcher() {
    _catcher->setVisible(_isShowBtn || _isShowBase);
}

void HeroButtons::onStateButton() {
    _isShowBtn = !_isShowBtn;
    _group->setVisible(_isShowBtn);
    refreshLabel();
    refreshCatcher();
    updateBtnStateRedDoc();
}

void HeroButtons::fold() {
    // onStateButton toggles, so calling it on a folded group would open it.
    if (_isShowBtn) onStateButton();
    if (std::exchange(_isShowBase, false)) _baseGroup->setVisible(false);
    refreshCatcher();
}

void HeroButtons::open(AddOn addOn) {
    HeroAddOnButtons::open(addOn, shown());
    // The skins' and stones' screens may take a dot back.
    refreshRedDots({addOn});
}
