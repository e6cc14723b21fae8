/*
 * Holds what the server last said of the temples, the tries and the one-key sweep. Each update
 * stores its data first and fires its event last, so that listeners read the new values.
 */
#include "package/eletemple/model/EleTempleModel.h"

#include "base/Ranges.h"
#include "package/eletemple/EleTempleEvents.h"
#include "package/eletemple/model/vo/EleTempleVo.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"

void EleTempleModel::updateTemples(const std::vector<ServerEleTemple>& temples) {
    for (const ServerEleTemple& entry : temples) {
        // An unknown type gets an empty entry that is filled at once. A known temple keeps its
        // object, so holders of the reference see the new start too.
        Ref<EleTempleVo>& temple = _temples[entry.type];
        if (!temple) temple = make<EleTempleVo>();
        temple->setStart(entry);
    }
    fireGlobalEvent(Event::EleTempleServerDataInit);
}

void EleTempleModel::updateTimes(const SC_ELEMENT_DUP_TIMES_INFO& times) {
    _times = times;
    fireGlobalEvent(Event::EleTempleCountChange);
}

void EleTempleModel::updateProgress(const SC_ELEMENT_DUP_INFO& progress) {
    // Progress of a temple not yet named is dropped, while the flag and the event still go
    // through.
    if (const Ref<EleTempleVo> temple = getEleTempleVo(progress.type)) temple->addPassed(progress.passedIds);
    _canOnekeySweep = progress.oneKey == 1;
    fireGlobalEvent(Event::EleTempleDupProgressChange);
}

Ref<EleTempleVo> EleTempleModel::getEleTempleVo(int type) const {
    return getOr(_temples, type);
}

bool EleTempleModel::getEleIsOpen(int type) const {
    const Ref<EleTempleVo> temple = getEleTempleVo(type);
    return temple && temple->getIsOpen();
}

bool EleTempleModel::getHasRedPt() const {
    return FuncOpenController::get().isFuncOpen(FUNC_ID_ELE) && getCount() > 0;
}
