/*
 * Stores the server's like counts and works out the red dot.
 */
#include "package/video/model/VideoModel.h"

#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"

// Both replace what was there, including likes added by `addCurLike`.
void VideoModel::parseVideoServerData(int likes, int limit) {
    _curLikeNum = likes;
    _likeLimitNum = limit;
}

bool VideoModel::getHasRedPt() const {
    // An open-day count of 7 can still show the dot; 8 cannot.
    constexpr int kFirstDayWithoutDot = 8;
    return KingData::get().videoLikedNum > 0 && FuncOpenController::get().isFuncOpen(Func_ID_Video) &&
           GameData::get().getOpenDays() < kFirstDayWithoutDot;
}
