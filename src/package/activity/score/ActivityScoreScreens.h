/*
 * Declares the score screens with the arguments they are opened with; the three pages take none,
 * the three popups one each.
 */
#pragma once

#include "package/activity/ActivityScreens.h"
#include "package/activity/score/ActivityScoreProtocol.h"

SCREEN(ActivityDragonBlessView)
SCREEN(ActivityHegemonyView)

SCREEN(ActivityBlossomWithRichesView)
SCREEN(ActivityBlossomWithRichesTaskView, ActivityTaskArgs)
SCREEN(ActivityBlossomWithRichesBuyView, ItemPurchaseArgs)
SCREEN(ActivityBlossomWithRichesGiftBoxPreviewView, std::vector<RichFlowerBox>)
