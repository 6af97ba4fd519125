@echo off
rem Builds, bakes and starts the game. play --help lists the options.
setlocal DisableDelayedExpansion
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set "root=%~dp0"
set "mark=%root%artifacts\bin\Zelko\release\built"

rem Even a build that finds nothing to do takes seconds, so it is skipped while no source is newer than the mark of the last one.
rem The tables are no part of it: the bake reads them where they are.
if not exist "%mark%" goto build
powershell -NoProfile -Command "$built = [IO.File]::GetLastWriteTimeUtc($env:mark); $root = [IO.DirectoryInfo]$env:root;" ^
  "$sources = $root.GetFiles('Directory.*') + $root.GetDirectories('src')[0].GetFileSystemInfos('*', 'AllDirectories');" ^
  "$newer = $sources.Where({ $_.LastWriteTimeUtc -gt $built -and $_.FullName -notmatch 'src.Content.Tables' });" ^
  "if ($newer.Count -eq 0) { exit 0 } else { exit 1 }"
if %errorlevel% equ 0 goto bake
del "%mark%"

:build
dotnet --list-sdks 2>nul | findstr /b "10." >nul || (echo Please install the .NET 10 SDK: winget install Microsoft.DotNet.SDK.10 & goto failed)
powershell -NoProfile -Command "if ($env:root -match '%%[0-9a-f]{2}') { exit 3 }"
if %errorlevel% equ 3 (echo Please move the game to a folder that has no %% in its name, as the compiler needs & goto failed)
echo building; the first time takes a minute or two
dotnet build "%root%src\Zelko" -c Release -v quiet -p:RunAnalyzers=false || goto failed
echo built>"%mark%"

:bake
dotnet "%root%artifacts\bin\Bake\release\Zelko.Bake.dll" || goto failed
dotnet "%root%artifacts\bin\Zelko\release\Zelko.dll" %* || goto failed
exit /b 0

:failed
rem Started by a double click, the window would close before anyone has read why.
set code=%errorlevel%
if %code% equ 0 set code=1
pause
exit /b %code%
