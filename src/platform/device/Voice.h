#pragma once

#include <filesystem>

/// Turns a recording of signed 16-bit little-endian samples into an Ogg Vorbis file. False on any failure.
bool pcm2ogg(const std::filesystem::path& pcm, const std::filesystem::path& ogg, int sampleRate, int channels);
