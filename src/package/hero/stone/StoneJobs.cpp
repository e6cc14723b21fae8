/*
 * Decides whether a stone belongs under a job's tab, for which a single matching roll is enough.
 */
#include "package/hero/stone/StoneJobs.h"

#include "base/Ranges.h"
#include "package/props/model/vo/ItemVo.h"

bool StoneJobTab::admits(const ItemVo& stone) const {
    const std::vector<FushiAttrVo>& attrs = stone.getFushiRandAttr();
    if (findIf(attrs, [this](const FushiAttrVo& attr) { return contains(potentials, attr.type); })) return true;
    // Blank stones pass in the tab for all jobs alone; a stone without any rolls counts as blank
    // too.
    return job == JOB::None && !findIf(attrs, [](const FushiAttrVo& attr) { return attr.type != 0; });
}
