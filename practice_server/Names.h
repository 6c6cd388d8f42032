#pragma once

#include <random>
#include <string>

/// Invented names that can be spoken. Nobody is called like that on purpose.
namespace Names {
std::string city(std::mt19937& random);
std::string club(std::mt19937& random, const std::string& city);
std::string person(std::mt19937& random);
}  // namespace Names
