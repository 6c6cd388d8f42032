# A room is one folder of src/: a static library of its C++ and, where it has templates, a QML module with both.
# Files are found by themselves: *.cpp, *.h and *.qml at any depth, and X_test.cpp beside X as a test.
#
#   zyk_room(home URI Zyk.Home NEEDS zyk_ui zyk_records)
#
# OPTIMIZED is what computes pictures point by point: unoptimised that takes ten times as long, also for whoever works on
# the client.

# Qt 6.4 starts a program for each template that it copies, 500 at each configure. CMake copies by itself; what it can't
# copy is copied by the build. Any other call passes word by word: a macro would lose empty words and split others.
function(execute_process)
  if(ARGC EQUAL 6 AND "${ARGV1};${ARGV2};${ARGV3}" STREQUAL "${CMAKE_COMMAND};-E;copy_if_different")
    file(COPY_FILE "${ARGV4}" "${ARGV5}" RESULT ignored ONLY_IF_DIFFERENT)
    return()
  endif()
  set(words "")
  math(EXPR last "${ARGC} - 1")
  foreach(i RANGE ${last})
    string(APPEND words " [==[${ARGV${i}}]==]")
  endforeach()
  cmake_language(EVAL CODE "_execute_process(${words})")
  set(results OUTPUT_VARIABLE ERROR_VARIABLE RESULT_VARIABLE RESULTS_VARIABLE)
  cmake_parse_arguments(PARSE_ARGV 0 its "" "${results}" COMMAND)
  foreach(result ${results})
    if(its_${result})
      set(${its_${result}} "${${its_${result}}}" PARENT_SCOPE)
    endif()
  endforeach()
endfunction()

function(zyk_room name)
  cmake_parse_arguments(ROOM "OPTIMIZED" "URI;TEST_PROCESSES" "NEEDS" ${ARGN})
  set(target zyk_${name})
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS LIST_DIRECTORIES false *.cpp *.h)
  set(tests ${sources})
  list(FILTER tests INCLUDE REGEX "_test\\.cpp$")
  list(FILTER sources EXCLUDE REGEX "_(test|bench)\\.")

  qt_add_library(${target} STATIC ${sources})
  zyk_watch_headers(${target})
  target_include_directories(${target} PUBLIC ${PROJECT_SOURCE_DIR}/src)
  target_link_libraries(${target} PUBLIC ${ROOM_NEEDS})
  zyk_precompile(${target} "${ROOM_OPTIMIZED}")
  zyk_compile_folders(${target})
  add_dependencies(${target} zyk_assets)

  if(ROOM_URI)
    file(GLOB_RECURSE templates CONFIGURE_DEPENDS RELATIVE ${CMAKE_CURRENT_SOURCE_DIR} *.qml)
    foreach(template ${templates})
      get_filename_component(file_name ${template} NAME)
      zyk_name_once(${file_name} ${CMAKE_CURRENT_SOURCE_DIR}/${template})
      set_source_files_properties(${template} PROPERTIES QT_RESOURCE_ALIAS ${file_name})
    endforeach()
    string(REPLACE "." "/" module_path ${ROOM_URI})
    set(modules QtQuick)
    foreach(need ${ROOM_NEEDS})
      if(TARGET ${need})
        get_target_property(uri ${need} QT_QML_MODULE_URI)
        if(uri AND need MATCHES "^zyk_")
          list(APPEND modules ${uri})
        endif()
      endif()
    endforeach()
    if(ZYK_SANITIZE)
      set(as_they_are NO_CACHEGEN)  # compiling the templates, too, would take a third of the time
    endif()
    qt_add_qml_module(${target}
      URI ${ROOM_URI}
      VERSION 1.0
      NO_PLUGIN ${as_they_are}
      DEPENDENCIES ${modules}
      RESOURCE_PREFIX /
      OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR}/qml/${module_path}
      IMPORT_PATH ${PROJECT_BINARY_DIR}/qml
      QML_FILES ${templates})
    get_target_property(compiled_templates ${target} SOURCES)
    list(FILTER compiled_templates INCLUDE REGEX "/qmlcache/")
    zyk_compile_together(${target} 20 ${compiled_templates})
    # The generated registration includes the headers of QML types by their bare names.
    foreach(source ${sources})
      get_filename_component(folder ${source} DIRECTORY)
      list(APPEND folders ${folder})
    endforeach()
    list(REMOVE_DUPLICATES folders)
    target_include_directories(${target} PRIVATE ${folders})
    # Nothing calls the registration by name, so the linker would leave it out of a static library.
    string(REPLACE "." "_" module_name ${ROOM_URI})
    string(LENGTH "qml_register_types_${module_name}" length)
    set(registration _Z${length}qml_register_types_${module_name}v)
    target_link_options(${target} INTERFACE $<IF:$<BOOL:${APPLE}>,-Wl$<COMMA>-u$<COMMA>_,-Wl$<COMMA>--undefined=>${registration})
  endif()

  if(tests)
    zyk_test(test_${name} LABEL unit PROCESSES "${ROOM_TEST_PROCESSES}" SOURCES ${tests} NEEDS ${target})
  endif()
endfunction()

# Also quick in a build for working on the client. Of an inline function the linker keeps the first copy that it meets. So
# these come first: else they would call unoptimised ones, which takes four times as long.
function(zyk_optimize target)
  if(CMAKE_BUILD_TYPE STREQUAL "Debug")
    target_compile_options(${target} PRIVATE -O3)
    target_link_options(${target} INTERFACE $<TARGET_FILE:${target}>)
  endif()
endfunction()

# What nearly every file includes is compiled once for all that is compiled alike.
function(zyk_precompile target is_optimized)
  if(is_optimized AND CMAKE_BUILD_TYPE STREQUAL "Debug")
    zyk_optimize(${target})
    set(kind _optimized)
  endif()
  get_property(first GLOBAL PROPERTY ZYK_FIRST${kind})
  if(first)
    target_precompile_headers(${target} REUSE_FROM ${first})
  else()
    target_precompile_headers(${target} PRIVATE <often_included.h>)
    set_property(GLOBAL PROPERTY ZYK_FIRST${kind} ${target})
  endif()
endfunction()

# The C++ of a folder is compiled as one file, up to eight at a time, since most of the time goes into what they all include.
# Two files of a folder can't give the same name to different things, not even in unnamed namespaces.
function(zyk_compile_folders target)
  get_target_property(sources ${target} SOURCES)
  list(FILTER sources INCLUDE REGEX "\\.cpp$")
  foreach(source ${sources})
    get_filename_component(folder ${source} DIRECTORY)
    string(MAKE_C_IDENTIFIER "${folder}" key)
    list(APPEND keys ${key})
    list(APPEND files_${key} ${source})
  endforeach()
  list(REMOVE_DUPLICATES keys)
  foreach(key ${keys})
    zyk_compile_together(${target} 8 ${files_${key}})
  endforeach()
endfunction()

function(zyk_compile_together target size)
  list(LENGTH ARGN count)
  if(count EQUAL 0)
    return()
  endif()
  math(EXPR last "${count} - 1")
  foreach(begin RANGE 0 ${last} ${size})
    list(SUBLIST ARGN ${begin} ${size} sources)
    set_source_files_properties(${sources} PROPERTIES HEADER_FILE_ONLY ON)
    list(GET sources 0 first)
    get_filename_component(name ${first} NAME_WE)
    set(together ${CMAKE_CURRENT_BINARY_DIR}/together/${name}.cpp)
    if(first MATCHES "/qmlcache/")
      set(join ${PROJECT_SOURCE_DIR}/cmake/join_templates.awk)
      add_custom_command(OUTPUT ${together} COMMAND awk -f ${join} ${sources} > ${together} DEPENDS ${join} ${sources})
    else()
      set(text "")
      foreach(source ${sources})
        file(RELATIVE_PATH path ${PROJECT_SOURCE_DIR}/src ${source})  # the same in every checkout, for the cache
        string(APPEND text "#include \"${path}\"\n")
      endforeach()
      file(CONFIGURE OUTPUT ${together} CONTENT "${text}" @ONLY)
    endif()
    set_source_files_properties(${together} PROPERTIES SKIP_AUTOGEN ON)
    target_sources(${target} PRIVATE ${together})
  endforeach()
endfunction()

# Templates are found by their names alone, in whatever room they lie: there is one of each.
function(zyk_name_once file_name path)
  get_property(other GLOBAL PROPERTY ZYK_TEMPLATE_${file_name})
  if(other)
    message(FATAL_ERROR "Two templates are called ${file_name}:\n  ${other}\n  ${path}")
  endif()
  set_property(GLOBAL PROPERTY ZYK_TEMPLATE_${file_name} ${path})
endfunction()

# Ninja runs moc anew when a header changes, but not when one is added: forget the last run when the list is another.
function(zyk_watch_headers target)
  get_target_property(sources ${target} SOURCES)
  set(list_file ${CMAKE_CURRENT_BINARY_DIR}/${target}_sources.txt)
  set(last "")
  if(EXISTS ${list_file})
    file(READ ${list_file} last)
  endif()
  if(NOT last STREQUAL "${sources}")
    file(WRITE ${list_file} "${sources}")
    file(REMOVE ${CMAKE_CURRENT_BINARY_DIR}/${target}_autogen/timestamp)
  endif()
endfunction()

# A program of tests runs in so many processes at a time, each with its share of the tests. To run some of them:
# build/ci/bin/test_journeys --gtest_filter=Menu*
function(zyk_test target)
  if(ZYK_PHONE)
    return()
  endif()
  cmake_parse_arguments(TEST "" "LABEL;PROCESSES" "SOURCES;NEEDS" ${ARGN})
  qt_add_executable(${target} ${TEST_SOURCES})
  target_link_libraries(${target} PRIVATE ${TEST_NEEDS} zyk_testing)
  target_precompile_headers(${target} REUSE_FROM zyk_testing)
  if(NOT TEST_PROCESSES)
    set(TEST_PROCESSES 1)
  endif()
  foreach(process RANGE 1 ${TEST_PROCESSES})
    set(name ${target})
    if(TEST_PROCESSES GREATER 1)
      string(APPEND name _${process})
    endif()
    math(EXPR share "${process} - 1")
    add_test(NAME ${name} COMMAND ${target} --gtest_brief=1)
    set_tests_properties(${name} PROPERTIES
      LABELS ${TEST_LABEL}
      ENVIRONMENT "QT_HASH_SEED=0;GTEST_TOTAL_SHARDS=${TEST_PROCESSES};GTEST_SHARD_INDEX=${share}"
      TIMEOUT 600)
  endforeach()
endfunction()
