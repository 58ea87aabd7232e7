namespace Tarnwel;

/// <summary>A scripted run that measures the game's speed and sends what it found.</summary>
public sealed partial class Bench : Component
{
    [Lasting(Because.PROGRAM)] public static bool Running;

    [Lasting(Because.LAUNCH_KEY)] static bool? asked;
    public static bool Asked => asked ??= LaunchKeys.Has("--bench");

    /// <summary>The run wants snow everywhere.</summary>
    [Unbuilt] public static bool Snow => false;

    /// <summary>The run wants short boss fights: the share of their hit points, and how much longer ooze rests.</summary>
    [Unbuilt] public static float BossHp => 1;
    [Unbuilt] public static float FogRest => 1;

    /// <summary>The file of the party that is played; none when it can't be had.</summary>
    [Unbuilt] public static string PrepareSave() => null;

    /// <summary>Sends the newest result again. True when it began; done then tells whether it arrived.</summary>
    [Unbuilt] public static bool Resend(Action<bool> done) => false;
}
