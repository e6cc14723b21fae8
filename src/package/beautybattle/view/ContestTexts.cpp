/*
 * Turns camp and difficulty numbers into localised text for the contest's screens, and gives them
 * one short way to the controller and its data.
 */
#include "package/beautybattle/view/ContestTexts.h"

#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/common/CommonTexts.h"

namespace {

constexpr int kFirstArea = 614601, kFirstAwards = 614658, kDifficulties = 3;

std::string textOf(int first, int difficulty) {
    // Ids run on from the first: difficulty 2 gives 614602 for an area and 614659 for its awards.
    // Numbers outside 1 to 3 give an empty text, not a neighbouring id.
    return difficulty >= 1 && difficulty <= kDifficulties ? lang(TextId{first + difficulty - 1}) : "";
}

}  // namespace

std::string ContestTexts::campName(int camp) {
    return lang(camp == 1 ? kFirstCamp : camp == 2 ? kSecondCamp : kNoCamp);
}

std::string ContestTexts::areaName(int difficulty) {
    return textOf(kFirstArea, difficulty);
}

std::string ContestTexts::awardsName(int difficulty) {
    return textOf(kFirstAwards, difficulty);
}

std::string ContestTexts::pointsLine(TextId text, const std::string& icon, Amount points) {
    // The finished line is itself the argument of a second text, which wraps it.
    return lang(CommonText::kAlignCenter, lang(text, icon, points));
}

BeautyBattleController& contest() {
    return BeautyBattleController::get();
}

BeautyBattleData* contestData() {
    return contest().getModel().getBeautyBattleData();
}
