namespace Tarnwel;

/// <summary>What is written over the game.</summary>
public sealed partial class Hud : Component
{
    const int ORDER = 10;

    [Unbuilt] public static bool Shown => true;

    /// <summary>For how many seconds this party has been played.</summary>
    public float Played { get => played; set => played = Math.Max(0, value); }
    float played;

    Canvas canvas;

    [Unbuilt]
    public void Init()
    {
        canvas = Object.Add<Canvas>();
        (canvas.Order, canvas.Scaling, canvas.Match) = (ORDER, CanvasScaling.WithScreen, 0.5f);
        BuildRestart();
    }

    /// <summary>The game has been saved.</summary>
    [Unbuilt] public void ShowSaved() { }

    /// <summary>A line of text for three seconds.</summary>
    [Unbuilt] public void Flash(string text) { }
}
