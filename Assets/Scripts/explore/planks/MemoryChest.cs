namespace Tarnwel;

/// <summary>What keeps a memory plank until somebody opens it.</summary>
public sealed partial class MemoryChest : Component
{
    public enum Look { Chest, Tentacle, Bell, Cryo }

    [Party] public static readonly List<MemoryChest> All = [];

    /// <summary>Names the chest in saved games; none for one that isn't saved.</summary>
    public string SaveKey;

    /// <summary>Stands in the open, for show: it runs by itself and isn't saved.</summary>
    public bool Free;

    [Unbuilt] public void Init(SceneObject parent, float x, int ord, Material mat, int molOrder, Look kind) { }

    [Unbuilt] public bool Taken => false;

    /// <summary>Taken, or already on its way into a backpack that has room.</summary>
    [Unbuilt] public bool Emptied => false;

    /// <summary>A saved game says that it was emptied long ago.</summary>
    [Unbuilt] public void RestoreTaken() { }
}
