/*
 * Offers the temple's requests to its screens and keeps the reply handlers private, since they are
 * reached only through registerSocketHandler.
 */
#pragma once

#include "core/mvc/BaseController.h"

// Forward declarations are enough for the references below and spare includers the protocol
// header.
class DupTempleModel;
struct SC_TEMPLE_BOSS_DATA;
struct SC_TEMPLE_BOSS_RECORD;
struct SC_TEMPLE_PANEL;

/// The entry point of the star-river temple.
class DupTempleController : public Controller<DupTempleController, DupTempleModel> {
public:
    void openStarRiverDupView();
    void reqTempleBossPanel();
    void reqTempBossInfo(int bossId);
    void reqTempleChallenge(int bossId, int upgrade);
    void reqTempleBossRecord(int bossId);

private:
    void registerSocketHandler() override;
    void disconnect() override;

    void onSCTemplePanel(const SC_TEMPLE_PANEL& packet);
    void onSCTempleBossData(const SC_TEMPLE_BOSS_DATA& packet);
    void onSCTempleBossRecord(const SC_TEMPLE_BOSS_RECORD& packet);
};
