#include "package/doraduze/DorAduzeController.h"

#include "core/NotBuilt.h"

void DorAduzeController::openDorAduzeView() {
    notBuiltOpener("doraduze");
}
