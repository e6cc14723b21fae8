#pragma once

#include "package/beauty/BeautyProtocol.h"

/// A beauty with her levels. Those that the player owns follow the server; those of the book stand at their maximum.
class BeautyVo : public Object {
public:
    BeautyVo() = default;
    BeautyVo(ServerBeautySlim slim, const AttrValues& slimAttrs, ServerBeautyGrowth growth);

    /// Takes her own attributes out of those of all beauties.
    void setSlim(const ServerBeautySlim& slim, const Columns<ServerBeautyAttr>& attrs);
    void setGrowth(const ServerBeautyGrowth& growth) { _growth = growth; }
    void setAwardLv(int level) { _growth.awardLv = level; }
    void setSkillLv(int level) { _growth.skillLv = level; }
    void setPatronizeLv(int level) { _growth.patronizeLv = level; }

    int getBeautyId() const { return _slim.id; }
    int getSlimLv() const { return _slim.slimLv; }
    /// Within the level.
    int getSlimExp() const { return _slim.slimExp; }
    const AttrValues& getSlimAttrList() const { return _slimAttrList; }
    int getAwardLv() const { return _growth.awardLv; }
    int getSkillLv() const { return _growth.skillLv; }
    int getPatronizeLv() const { return _growth.patronizeLv; }

private:
    ServerBeautySlim _slim;
    AttrValues _slimAttrList;
    ServerBeautyGrowth _growth;
};
