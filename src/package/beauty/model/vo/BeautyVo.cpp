#include "package/beauty/model/vo/BeautyVo.h"

void BeautyVo::setSlim(const ServerBeautySlim& slim, const Columns<ServerBeautyAttr>& attrs) {
    _slim = slim;
    _slimAttrList.clear();
    for (const ServerBeautyAttr& attr : attrs)
        if (attr.id == slim.id) _slimAttrList.push_back({attr.type, attr.value});
}
