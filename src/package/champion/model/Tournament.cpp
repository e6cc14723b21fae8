/*
 * Derives the entry's text and the countdowns that tournaments share from the few values each
 * model supplies. Nothing is stored here, so each call reflects the model and the server's clock
 * at that moment.
 */
#include "package/champion/model/Tournament.h"

#include "core/config/Lang.h"
#include "core/config/Wording.h"
#include "core/utils/TimeUtil.h"

namespace {

constexpr TextId kReady{37088}, kGuess{37089}, kBattle{37090};
constexpr TextId kEntryPrepare{37072}, kEntryDoing{37073};

TextId nameOf(Tournament::Stage stage) {
    switch (stage) {
        case Tournament::Stage::READY: return kReady;
        case Tournament::Stage::GUESS: return kGuess;
        case Tournament::Stage::BATTLE: return kBattle;
        // An empty id marks a stage without a name; getStageCountdown then returns an empty text.
        default: return {};
    }
}

}  // namespace

bool Tournament::getIsShow() const {
    return getState() == State::Prepare || getState() == State::Doing;
}

std::string Tournament::getUITimeStr() const {
    if (!getIsShow()) return "";
    // After the check above the state can be only Prepare or Doing, so two texts are enough.
    return lang(getState() == State::Prepare ? kEntryPrepare : kEntryDoing,
                TimeUtil::getUITimeStr(secondsUntil(getTimeStamp())));
}

std::string Tournament::getStageCountdown() const {
    const TextId name = nameOf(getStage());
    return name ? worded("{}:{}", lang(name), TimeUtil::getHMSByTime(secondsUntil(getStageTimestamp()))) : "";
}

std::string Tournament::getStateCountdown() const {
    return TimeUtil::timestampToHour(secondsUntil(getTimeStamp()));
}
