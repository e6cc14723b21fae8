#include "package/nationalwar/view/NationalWarNotices.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"

void NationalWarStartView::active() {
    const auto season = NationalWarController::get().getModel().getSeasonCfg();
    if (!season) return;
    find("img_bg")->setPicture(PathUtil::getPngPath(fmt::format("nationalwar/startBg{}", season->Illustration_id)));
    find<RichLabel>("rlab1")->setText(lang(season->des2));
    find("wt_content")->restack(Fit::Self);
}

void NationalWarNoteView::active(const std::string& note) {
    constexpr double kShown = 2, kFade = 1, kGap = 0.3;
    find<RichLabel>("rlab1")->setText(UIUtil::getCenterText(note));
    const Ref<Widget> banner = find("wt1");
    banner->stopAllActions();
    banner->setAlpha(1);
    banner->runAction(act::sequence(act::delay(kShown), act::fadeTo(kFade, 0), act::call(whileAlive([this] {
                                        close();
                                        Game().Timer.delayCallback(
                                            kGap, detached([] { fireGlobalEvent(Event::NatioinalWar_Note); }));
                                    }))));
}
