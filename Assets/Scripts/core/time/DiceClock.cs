namespace Tarnwel;

/// <summary>Moves the world's clock on and seeds Dice, the random numbers of play, before anything plays in this frame.</summary>
[RunOrder(-32000)]
[NotSaved("часы жребия: такт считается заново с подъёма мира")]
public sealed class DiceClock : Component
{
    /// <summary>Frames in which a world has run since the program started, for the network's status line.</summary>
    [Lasting("счёт для разбора: с запуска программы")]
    public static int Runs;

    protected override void OnFrame()
    {
        Runs++;
        WorldTime.Frame();
        Dice.Frame();
    }
}
