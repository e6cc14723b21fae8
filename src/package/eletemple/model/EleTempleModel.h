#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "package/eletemple/EleTempleProtocol.h"

class EleTempleVo;

/// The temples of the five elements, and today's tries.
class EleTempleModel : public BaseModel {
public:
    void updateTemples(const std::vector<ServerEleTemple>& temples);
    void updateTimes(const SC_ELEMENT_DUP_TIMES_INFO& times);
    void updateProgress(const SC_ELEMENT_DUP_INFO& progress);

    /// Null before the server has named it.
    Ref<EleTempleVo> getEleTempleVo(int type) const;
    bool getEleIsOpen(int type) const;

    int getCount() const { return _times.count; }
    int getBuyCount() const { return _times.buyCount; }
    Amount getCurBuyPrice() const { return _times.price; }
    /// The player has the privilege.
    bool getEleVipOpen() const { return _times.vipFlag == 1; }
    /// Of the temple that was asked about last.
    bool getCanOnekeySweep() const { return _canOnekeySweep; }
    /// Of the entrance: a try is left.
    bool getHasRedPt() const;

private:
    std::map<int, Ref<EleTempleVo>> _temples;
    SC_ELEMENT_DUP_TIMES_INFO _times;
    bool _canOnekeySweep = false;
};
