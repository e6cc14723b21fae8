#include "package/activity/gift/ActivityGiftController.h"

#include "package/activity/gift/ActivityGiftEvents.h"

void ActivityGiftController::registerSocketHandler() {
    relay(Event::UpdateYunyingSuperGiftInfo);
    relay(Event::EventMmyjPayPanel);
}
