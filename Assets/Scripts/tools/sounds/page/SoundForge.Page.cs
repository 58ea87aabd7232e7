namespace Tarnwel;

/// <summary>What the settings window calls.</summary>
public sealed partial class SoundForge
{
    [Unbuilt] public SoundForge(SettingsMenu owner, SceneObject host) { }

    /// <summary>Fills the page; answers its height.</summary>
    [Unbuilt] public float Build(UiObject content) => 0;

    /// <summary>Fills the bar above the page; answers its width.</summary>
    [Unbuilt] public float BuildBar(UiObject bar) => 0;

    /// <summary>Each frame, while the window is open and while it is closed.</summary>
    [Unbuilt] public void Tick() { }
    [Unbuilt] public void Background() { }

    /// <summary>Something was decided; the page must be built anew.</summary>
    [Unbuilt] public event Action Changed { add { } remove { } }
    [Unbuilt] public event Action Relayout { add { } remove { } }

    /// <summary>Some decisions aren't in the game yet.</summary>
    [Unbuilt] public bool Pending => false;

    /// <summary>Counts the sounds and their marks in one line.</summary>
    [Unbuilt] public string Summary() => "";

    [Unbuilt] public void Silence() { }

    /// <summary>Closes the playlist; true when it was open.</summary>
    [Unbuilt] public bool DismissPlaylist() => false;

    /// <summary>What the search looks through.</summary>
    [Unbuilt] public IEnumerable<(string id, string title, string where, string group)> SearchRows => [];

    /// <summary>Unfolds the groups around a sound and drops filters that hide it.</summary>
    [Unbuilt] public void Reveal(string id) { }

    /// <summary>Once after Reveal: where on the page the sound lies.</summary>
    [Unbuilt]
    public bool TakeReveal(out (float top, float bottom) span)
    {
        span = default;
        return false;
    }

    /// <summary>Moves a text so that the ink of its letters stands in the middle of its rectangle.</summary>
    [Unbuilt] public static void CenterInk(Label t) { }
}
