/*
 * Fills a beauty's levels and attributes from ready values or from server rows, keeping only what
 * `knownAttrs` lets through.
 */
#include "package/beauty/model/vo/BeautyVo.h"

#include "package/common/KnownKeys.h"

BeautyVo::BeautyVo(ServerBeautySlim slim, const AttrValues& slimAttrs, ServerBeautyGrowth growth)
    : _slim(slim), _slimAttrList(knownAttrs(slimAttrs)), _growth(growth) {}

void BeautyVo::setSlim(const ServerBeautySlim& slim, const Columns<ServerBeautyAttr>& attrs) {
    _slim = slim;
    // Updates reuse the same object, so without this the old attributes would pile up.
    _slimAttrList.clear();
    for (const ServerBeautyAttr& attr : knownAttrs(attrs))
        if (attr.id == slim.id) _slimAttrList.push_back({attr.type, attr.value});
}
