namespace Tarnwel;

/// <summary>What is written over the game.</summary>
public sealed partial class Hud : Component
{
    [Unbuilt] public static bool Shown => true;

    /// <summary>For how many seconds this party has been played.</summary>
    public float Played { get => played; set => played = Math.Max(0, value); }
    float played;

    [Unbuilt] public void Init() { }

    /// <summary>The game has been saved.</summary>
    [Unbuilt] public void ShowSaved() { }

    /// <summary>A line of text for three seconds.</summary>
    [Unbuilt] public void Flash(string text) { }

    /// <summary>The game is lost, and a press starts it anew.</summary>
    [Unbuilt] public bool RestartArmed => false;
    [Unbuilt] public void PressRestart() { }
}
