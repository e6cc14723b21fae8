/*
 * Plays a conversation one step at a time. active() starts at the first step, and each tap on the
 * container moves an index on by one, filling in the name, the words, the sound and one bust. When
 * no step is left, the view closes and then calls the callback it was given. A talk without a
 * config takes the same way out, so whoever opened it still gets the callback.
 */
#include "package/guide/view/GuideTalkView.h"

#include "base/Log.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleTables.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"

namespace {

constexpr int kLordsScene = 120;
constexpr int kMaleLord = 0, kOwnLord = 1;
constexpr double kFadeTime = 0.5, kLordsSceneFadeTime = 1.2;

bool isMale() {
    return KingData::get().getSex() == SEX_MAN;
}

// A model_id wins over heroTid. With model_id 0, heroTid 1 gives the player's own lord, and
// heroTid 0 is raised to 1, the same picture a male lord has.
std::string bustOf(const DramaTalkCfg::Step& line) {
    if (line.model_id == 0 && line.heroTid == kOwnLord) return GuideTalkView::getLordBust();
    return PathUtil::getHeroBustPath(toText(line.model_id != 0 ? line.model_id : std::max(line.heroTid, 1)));
}

std::string speakerOf(const DramaTalkCfg::Step& line) {
    if (line.heroTid == kMaleLord || line.heroTid == kOwnLord) return lang(CommonText::kLord);
    const auto hero = ConfigManager::getHeroConfig(line.heroTid);
    return hero ? hero->name : "";
}

}  // namespace

std::string GuideTalkView::getLordBust() {
    return PathUtil::getHeroBustPath(isMale() ? "1" : "0");
}

void GuideTalkView::bindAllEvents() {
    onClick("wt_comtainer", &GuideTalkView::showNextLine);
}

void GuideTalkView::active(const GuideSceneArgs& args) {
    _args = args;
    _nextLine = 0;
    find("img_black")->setPicture(args.id == kLordsScene ? PathUtil::getHeroBustPath(isMale() ? "10" : "20") : "");
    if (ConfigManager::getTalkCfg(args.id)) return showNextLine();
    logError("has no usable talk config, talkId:{}", args.id);
    delayCallback(0, &GuideTalkView::showNextLine);
}

void GuideTalkView::showNextLine() {
    const auto talk = ConfigManager::getTalkCfg(_args.id);
    const DramaTalkCfg::Step* line = talk ? tryAt(talk->step, _nextLine++) : nullptr;
    if (!line) {
        // Copied first, since deactive() empties _args and the callback would go with it.
        const Callback<> onDone = _args.onDone;
        close();
        if (onDone) onDone();
        return;
    }

    find<Label>("lab_name")->setText(speakerOf(*line));
    find<Label>("rlab_content")->setText(line->getText());
    if (line->soundId != 0) Game().Audio.play(line->soundId);

    const bool isLeft = line->side == BATTLE_LEFT;
    find(isLeft ? "img_rightnpc" : "img_npc")->setPicture("");
    const Ref<Widget> bust = find(isLeft ? "img_npc" : "img_rightnpc");
    bust->setPicture(bustOf(*line));
    // A quick tap may leave the last fade running on the same bust.
    bust->stopAllActions();
    bust->setAlpha(0);
    bust->runAction(act::fadeIn(_args.id == kLordsScene ? kLordsSceneFadeTime : kFadeTime));
}
