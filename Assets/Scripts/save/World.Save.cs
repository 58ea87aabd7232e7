namespace Tarnwel;

public sealed partial class World
{
    /// <summary>No flight, fall or rebirth is under way.</summary>
    [Unbuilt] public bool Settled => true;
    [Unbuilt] public bool CanSave => false;

    /// <summary>Everything that a party consists of.</summary>
    [Unbuilt] public SaveData Capture() => new() { version = SaveData.VERSION };

    /// <summary>Saves, when saving is on.</summary>
    [Unbuilt] public bool WriteSave() => false;

    /// <summary>Saves whatever the switches say.</summary>
    [Unbuilt] public bool HandoverSave() => false;

    /// <summary>Saves and shows it.</summary>
    [Unbuilt] public bool SaveNow() => false;

    /// <summary>Saves a developer's run and notes its keys.</summary>
    [Unbuilt] public bool SaveDebugNow() => false;
    [Unbuilt] public void SaveAndQuit() { }

    /// <summary>Complains about things that are neither saved nor marked as not saved.</summary>
    [Unbuilt] public void AuditSave() { }
}
