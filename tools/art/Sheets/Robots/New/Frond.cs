using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A soft arm that rolls itself up, given by the middle of its roll.</summary>
/// <param name="Bow">radians by which it bends on its way there</param>
/// <param name="Wide">radius of the roll</param>
/// <param name="Holds">Whether it is rolled around something, so that the roll is open.</param>
readonly record struct Frond(float X, float Y, float Bow = .5f, float Wide = 4.6f, bool Holds = false)
{
    /// <summary>Pixels from one dot of its line to the next, and how many dots each of its ribs has.</summary>
    const float Step = .5f;
    const int Rib = 5;

    public Frond Up(float by) => this with { Y = Y + by };

    /// <summary>Paints it from its root on. It rolls up towards the body.</summary>
    public void Draw(Piece p, Vector2 root)
    {
        var line = Line(root);
        float Thick(int i) => float.Lerp(1.8f, .8f, i / (float)line.Count);
        p.Brighten(Union([.. line.Select((at, i) => Ball(at, Thick(i) + 1))]), -1.5f);
        for (int i = 0; i < line.Count; i++)
        {
            // The tip is green, like those of the long arms that the game draws.
            var ramp = i < line.Count * .6f ? Ramp.SteelLight : Ramp.Leaf;
            p.Mark(Ball(line[i], Thick(i)), ramp.Brighter(i / Rib % 2 == 0 ? 2 : .5f));
        }
    }

    List<Vector2> Line(Vector2 root)
    {
        int side = X < root.X - 2 ? -1 : 1;
        Vector2 middle = V(X, Y), end = middle;
        float aim = 0;
        // The roll begins beside its middle, which depends on the direction in which the arm arrives there.
        for (int i = 0; i < 4; i++)
        {
            aim = MathF.Atan2(end.Y - root.Y, end.X - root.X) + side * Bow / 2;
            end = middle - Toward(aim + side * MathF.PI / 2) * Wide;
        }
        float chord = Vector2.Distance(root, end), length = Bow == 0 ? chord : chord * Bow / 2 / MathF.Sin(Bow / 2);
        var line = new List<Vector2> { root };
        for (float s = 0; s < length; s += Step) line.Add(line[^1] + Toward(aim - side * Bow * (1 - s / length)) * Step);
        for (float rolled = 0; rolled < (Holds ? 5 : 8);)
        {
            float r = Math.Max(.4f, Holds ? Wide : Wide * (1 - rolled / 11));
            rolled += Step / r;
            line.Add(middle + Toward(aim + side * (rolled - MathF.PI / 2)) * r);
        }
        return line;
    }
}
