namespace Tarnwel;

/// <summary>Every press and move in the menu plays the next note of a tune.</summary>
public static partial class MenuMelody
{
    /// <summary>Seconds of silence after which the tune starts over.</summary>
    const float RESTART = 10;

    /// <summary>The tunes' notes, in semitones above the clip's own pitch. The tunes' names stand beside the setting.</summary>
    static readonly int[][] MELODIES =
    [
        [ 0,  3, 7, 9, 7, 3, 2, 0, 2, 5, 9, 10, 9, 5, 3, 2, 0, 3, 7, 12, 10,  9, 7, 5, 3, 2,  0, -2,  0,  2,  3,  2],
        [ 0,  2, 3, 5, 3, 2, 0, 2, 3, 5, 7,  8, 7, 5, 3, 5, 7, 8, 10, 8,  7,  5, 7, 8, 7, 5,  3,  2,  3,  2,  0, -2],
        [ 0,  2, 4, 5, 4, 2, 0, 2, 4, 5, 7,  9, 7, 5, 4, 5, 7, 9, 11, 12, 11, 9, 7, 5, 4, 5,  4,  2,  0,  2,  0, -1],
        [ 0,  0, 2, 3, 2, 2, 3, 5, 5, 3, 2,  3, 5, 7, 5, 3, 2, 2, 3, 5,  7,  7, 9, 7, 5, 3,  2,  0,  2,  0, -2, -2],
        [12, 10, 8, 7, 8, 7, 5, 3, 5, 3, 2,  0, 2, 3, 5, 7, 8, 7, 5, 3,  2,  3, 5, 7, 8, 10, 12, 10,  8, 10,  8, 10],
        [ 0,  3, 5, 3, 0, -2, 0, 3, 5, 7, 5, 3, 5, 7, 10, 7, 5, 7, 10, 12, 10, 7, 5, 3, 5, 3, 0,  3,  0, -2, -5, -2],
    ];

    /// <summary>next: index of the next note in its tune. playing: index of the tune played last, −1 for none yet.</summary>
    [Lasting(Because.PROGRAM)] static int next, playing = -1;

    /// <summary>Real time of the last note.</summary>
    [Lasting(Because.PROGRAM)] static double lastAt = -100;

    static int Chosen => Math.Clamp(Maths.RoundInt(GameConfig.I.game.menuMelody), 0, MELODIES.Length - 1);

    public static void Next() => Play(NextSemi());

    /// <summary>Moves on to the tune's next note and returns it in semitones, without playing it.</summary>
    public static int NextSemi()
    {
        int tune = Chosen;
        if (tune != playing || Time.RealNow - lastAt > RESTART) next = 0;
        (playing, lastAt) = (tune, Time.RealNow);
        int semi = MELODIES[tune][next];
        next = (next + 1) % MELODIES[tune].Length;
        return semi;
    }

    static void Play(int semi) => Sfx.UiPitch("menu_note", Maths.Pow(2, semi / 12f));
}
