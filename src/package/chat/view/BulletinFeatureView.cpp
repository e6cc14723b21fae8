/*
 * Shows notice pictures from a queue that active fills. Closing a picture leads to the next one,
 * and after the last the view closes and sends the player's wish not to see a picture again.
 */
#include "package/chat/view/BulletinFeatureView.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatTables.h"

void BulletinFeatureView::bindAllEvents() {
    onClick("btn_close", &BulletinFeatureView::goOn);
    // Ticking remembers the picture then on screen, even after moving on; unticking forgets it.
    bindEvent(_notToday, WidgetEvent::ValueChanged,
              [this] { _unwanted = _notToday->isChecked() ? std::optional(_resource) : std::nullopt; });
}

void BulletinFeatureView::active(const BulletinFeatureArgs& args) {
    _ids.assign(args.id_list.begin(), args.id_list.end());
    _unwanted.reset();
    _notToday->setChecked(false);
    showNext();
}

void BulletinFeatureView::showNext() {
    const auto notice = _ids.empty() ? ConfigRow<LoginNoticeCfg>() : ConfigManager::getLoginNoticeConfig(_ids.front());
    if (!notice) return close();
    _ids.pop_front();
    _resource = notice->resource;
    find("img_notice")->setPicture(PathUtil::getBulletinWallpaper(_resource));
}

void BulletinFeatureView::goOn() {
    if (!_ids.empty()) return showNext();
    if (_unwanted) ChatController::get().reqCloseTodayLoginNotice(*_unwanted);
    close();
}
