@echo off
rem Builds, bakes and starts the game. play --help lists the options.
setlocal
set DOTNET_NOLOGO=1
dotnet --list-sdks 2>nul | findstr /b "10." >nul || (echo Please install the .NET 10 SDK: winget install Microsoft.DotNet.SDK.10 & exit /b 1)
dotnet build "%~dp0src\Zelko" -c Release -v quiet -p:RunAnalyzers=false || exit /b 1
dotnet "%~dp0artifacts\bin\Bake\release\Zelko.Bake.dll" || exit /b 1
dotnet "%~dp0artifacts\bin\Zelko\release\Zelko.dll" %*
