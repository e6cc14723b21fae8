#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"

class HeroExpeditionVo;

/// The state and rules of the hero expedition.
class DupExpeditionModel : public BaseModel {
public:
    DupExpeditionModel();
    void resetData();

    const Ref<HeroExpeditionVo>& getExpeditionInfo() const { return _heroExpeditionVo; }
    void parseDefficultyInfo(int chosen, int highestCleared);
    void parseExpedInfo(int difficulty, int curFloor, const std::vector<TypeValue>& boxes, const ItemCounts& awards);
    void updateBoxList(const std::vector<TypeValue>& boxes);
    void updateReviveInfo(int left, int most, Amount price);
    bool checkExpeditionRedDoc() const;

    /// A difficulty was chosen, and its expedition has not arrived yet.
    bool opensWithInfo = false;

private:
    const Ref<HeroExpeditionVo> _heroExpeditionVo;
};
