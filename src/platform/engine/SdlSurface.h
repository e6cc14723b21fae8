#pragma once

#include "platform/engine/Image.h"

struct SDL_Surface;

/// Copies a surface's pixels and frees it; null gives an empty image.
Image takeSurface(SDL_Surface* surface);
