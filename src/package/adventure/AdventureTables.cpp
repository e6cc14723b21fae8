/*
 * Holds the rules that turn a floor, a question or quiz progress into a picture path, an option
 * order or a reward.
 */
#include "package/adventure/AdventureTables.h"

#include <numeric>

#include "base/Random.h"

namespace {

constexpr int kPicturesPerMap = 9;
constexpr int kFirstUnstirredFloor = 30;

}  // namespace

int AdventureRules::getMap(int floor) {
    const auto row = ConfigManager::getAdventureFloorCfg(floor);
    return row ? row->map : 1;
}

std::string AdventureRules::getGridPicture(int floor, int picture) {
    // Pictures 1 to 27 fold onto files 1 to 9: 9 stays 9, 10 becomes 1, and 20 becomes 20 - 18 =
    // 2.
    const int folds = picture > 2 * kPicturesPerMap ? 2 : picture > kPicturesPerMap ? 1 : 0;
    return fmt::format("png/adventure/img/{}/{}.png", getMap(floor), picture - folds * kPicturesPerMap);
}

std::vector<int> AdventureRules::drawOptionOrder(const AdventureAnswerCfg& question, int floor) {
    std::vector<int> order(question.answer_list.size());
    std::iota(order.begin(), order.end(), 1);
    if (floor >= kFirstUnstirredFloor || order.empty()) return order;
    const int last = static_cast<int>(order.size()) - 1;
    const int first = Random::get().between(0, last);
    // Both positions are drawn independently, so they may coincide and leave the order as it was.
    std::swap(order[first], order[Random::get().between(0, last)]);
    return order;
}

Amount AdventureRules::getQuizReward(Amount full, QuizProgress progress) {
    if (progress.question == progress.questionCount) return full;
    // With 90 in full and 2 of 5 right, 36 + 30 = 66 is shown before the last question.
    const Amount earned = progress.questionCount > 0 ? full * progress.rightAnswers / progress.questionCount : 0;
    return earned + full / 3;
}
