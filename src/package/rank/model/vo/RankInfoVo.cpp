#include "package/rank/model/vo/RankInfoVo.h"

#include "core/NotBuilt.h"

Amount RankInfoVo::getValueByKey(RankAttrKey) const {
    return notBuilt<Amount>("rank");
}

std::string RankInfoVo::getTextByKey(RankAttrKey) const {
    return notBuilt<std::string>("rank");
}

PlayerId RankInfoVo::getPlayerId() const {
    return notBuilt<PlayerId>("rank");
}
