using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>Before any test: what the game keeps for its player goes into a folder that is gone afterwards.</summary>
static class OwnFolder
{
    [ModuleInitializer]
    internal static void Make()
    {
        string folder = Directory.CreateTempSubdirectory("tarnwel").FullName;
        Folders.Persistent = folder;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
    }
}
