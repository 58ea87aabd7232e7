using static Tarnwel.ChainData;

namespace Tarnwel;

// The chain has a sheet for each act and each length. Those of its climb and its turn are too long for one picture and come in
// parts.
public sealed partial class Chain
{
    /// <summary>Part of a sheet's name for each act.</summary>
    static readonly string[] WORDS = ["crawl", "bite", "crawl", "regrow", "climb", "turn", "crumble"];

    /// <summary>The frames of each act and length, with the parts of a long sheet joined.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<(Act Act, int Length), Sprite[]> joined = [];

    /// <summary>World x in the last frame, and the share of a stride that is over.</summary>
    float lastX, phase;

    /// <summary>Returns the number of frames that one of the chain's sheets must have; 0 if its name tells no length.</summary>
    public static int SheetFrames(string name)
    {
        string[] words = name.Split('_');
        int part = words[^1] is ['p', .. var number] ? Number(number) : -1, at = words.Length - (part < 0 ? 1 : 2);
        if (at < 1 || Number(words[at]) is not (>= 1 and <= N and var length)) return 0;
        int all = FRAMES;
        if (name.StartsWith("chain_climb_", StringComparison.Ordinal)) all = ChainData.CLIMB_FRAMES[length];
        if (name.StartsWith("chain_turn_", StringComparison.Ordinal)) all = ChainData.TURN_FRAMES[length];
        return part < 0 ? all : Math.Clamp(all - PART * part, 0, PART);
    }

    static int Number(string text) => int.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out int k) ? k : -1;

    Sprite[] Sheet(Act what)
    {
        if (joined.TryGetValue((what, n), out var sheet) && sheet is [var first, ..] && first.Lives()) return sheet;
        string name = $"chain_{WORDS[(int)what]}_{n}";
        if (what is not (Act.Climb or Act.Turn)) return joined[(what, n)] = Tex.Frames(name);
        sheet = [];
        for (int i = 0; Tex.Maybe($"{name}_p{i}") is { } part; i++) sheet = [.. sheet, .. part];
        return joined[(what, n)] = sheet;
    }

    /// <summary>Returns the frame to show now in an act that lasts this many seconds.</summary>
    int FrameIn(float seconds) => Math.Min(FRAMES - 1, (int)(T / seconds * FRAMES));

    protected override void Animate(float dt)
    {
        T += dt;
        float moved = act is Act.Crawl or Act.Rest ? Math.Abs(X - lastX) : 0;
        lastX = X;
        phase = Maths.Repeat(phase + moved / Stride, 1);
        Tend();
        Draw();
        if (!Straight || moved > 0.001f) Sfx.Hold(this, act == Act.Climb ? "chain_climb" : "chain_crawl", X);
    }

    void Draw()
    {
        int frame = act switch
        {
            Act.Bite => FrameIn(BITE_TIME),
            Act.Regrow => FrameIn(REGROW_TIME),
            Act.Death => FrameIn(DEATH_TIME),
            Act.Climb or Act.Turn => (int)(pathU / PATH_STEP),
            _ => (int)(phase * FRAMES) % FRAMES,
        };
        var sheet = Sheet(act);
        Spr.Sprite = sheet.Length > 0 ? sheet[Math.Min(frame, sheet.Length - 1)] : null;
        Spr.FlipX = face < 0;
        PlacePicture();
    }

    /// <summary>Places the picture. On a path it stays where it is while the skull moves on.</summary>
    void PlacePicture() => Spr.Object.LocalPosition = new(Straight ? 0 : anchorX - X, 0);
}
