#pragma once

/// Makes the art, sounds and texts readable under ":/". Throws where the bundle is missing.
void openAssets();
