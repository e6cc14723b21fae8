/*
 * Ties the ladder's award bands by rank to their config table.
 */
#pragma once

#include "package/common/RankBands.h"

TABLE(getSkyladderAwardCfg, "sky_ladder_awards_config", RankAwardCfg)
