#pragma once

/// For whoever passes a page on without naming one: a new page then compiles only what names pages. {} is Page_Empty.
namespace Navigation {
enum class PageState : int;
}

using Navigation::PageState;
