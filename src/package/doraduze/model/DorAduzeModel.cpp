#include "package/doraduze/model/DorAduzeModel.h"

#include "core/NotBuilt.h"

bool DorAduzeModel::getIsShow() const {
    return notBuilt<bool>("doraduze");
}

std::string DorAduzeModel::getUITimeStr() const {
    return notBuilt<std::string>("doraduze");
}

bool DorAduzeModel::getDorAduzeIsOpen() const {
    return notBuilt<bool>("doraduze");
}

bool DorAduzeModel::getDorAduzeRed() const {
    return notBuilt<bool>("doraduze");
}
