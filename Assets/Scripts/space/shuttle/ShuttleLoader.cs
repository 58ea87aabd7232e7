namespace Tarnwel;

/// <summary>The small screen beside the shaft that shows how far loading has come.</summary>
public sealed partial class ShuttleLoader
{
    public static readonly string[] Sounds =
    [
        "loader_plates_open", "loader_screen_on", "loader_glyph", "loader_dot", "loader_bar", "loader_done", "loader_screen_off",
        "loader_plates_close", "loader_snow",
    ];

    /// <summary>How far it should go, up to 1.</summary>
    public float Target;
    public bool Silent, Busy;

    /// <summary>With no voice its sounds have a place in the world.</summary>
    [Unbuilt] public ShuttleLoader(SpriteRenderer sr, FlatVoice voice) { }

    /// <summary>The frame it shows; -1 when stopped.</summary>
    [Unbuilt] public float At => -1;
    [Unbuilt] public float LampK { get; set; }
    [Unbuilt] public SpriteRenderer Renderer => null;

    [Unbuilt] public void Start(float from) { }
    [Unbuilt] public void Tick(float dt) { }
}
