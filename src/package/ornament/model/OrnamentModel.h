#pragma once

#include "core/mvc/BaseModel.h"

class PlayerFrameVo;
class TitleVo;

/// The state and rules of heads, frames, figures and titles.
class OrnamentModel : public BaseModel {
public:
    // Both by id.
    std::map<int, Ref<TitleVo>> getTitleList() const;
    std::map<int, Ref<PlayerFrameVo>> getHeadFrameVoList() const;

    bool getHasTitleCanActive() const;
};
