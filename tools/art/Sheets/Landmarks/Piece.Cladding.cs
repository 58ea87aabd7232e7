using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

// Surfaces of things that are larger than the view.
sealed partial class Piece
{
    /// <summary>Plates or bricks in any pattern. Each is flattened a little, so that light changes from plate to plate.</summary>
    /// <param name="plate">Returns two numbers that name the plate in which a pixel lies, such as its column and row.</param>
    /// <param name="flat">How far a plate is flattened: 0 leaves the form's own curve, 1 gives it a single slope.</param>
    /// <param name="darkShare">Share of the plates that are darker than the rest; half as many are brighter.</param>
    /// <param name="jointTones">Tones by which about half of each joint is darker; the rest is darker by half a tone.</param>
    public void Clad(Form form, Func<Vector2, (int, int)> plate, float flat = .6f, float darkShare = .14f, float jointTones = 1)
    {
        foreach (var one in Cells(form).GroupBy(p => plate(V(p.X + .5f, p.Y + .5f))))
        {
            var mean = one.Aggregate(Vector3.UnitZ * .01f, (sum, p) => sum + this[p.X, p.Y].Facing) / one.Count();
            float luck = Noise.Hash(one.Key.Item1, one.Key.Item2, seed);
            foreach (var (x, y) in one)
            {
                ref var s = ref this[x, y];
                if (s.Edge || s.Ramp == null) continue;
                s.Facing = Vector3.Normalize(Vector3.Lerp(s.Facing, mean, flat));
                if (plate(V(x + .5f, y - .5f)) != one.Key || plate(V(x + 1.5f, y + .5f)) != one.Key)
                    (s.Bright, s.Joint) = (s.Bright - (Noise.At(x * .05f, y * .08f, seed) > .45f ? jointTones : .5f), true);
                else s.Bright += luck < darkShare ? -.5f : luck > 1 - darkShare / 2 ? .5f : 0;
            }
        }
    }

    /// <summary>Adds the light of a lamp that is painted already. <see cref="Light"/> paints a bead as well.</summary>
    public void AddLight(Vector2 at, Ramp ramp, float lightScale) => lamps.Add(new(at, ramp[Tone.Lit], lightScale));

    /// <summary>Darkens all but lamps towards the ground in two ragged steps: actors walk in front of that band.</summary>
    /// <param name="tall">
    /// About the height of the band in pixels. Its lower half gets darker by a whole tone, its upper half by half a tone.
    /// </param>
    public void DarkenFoot(float tall)
    {
        foreach (var (x, y) in Cells(Box(left, low, wide, tall * 1.3f - low)))
            if (this[x, y].Ramp is { Kind: Kind.Lit })
                this[x, y].Bright -= (y / tall + .3f * Noise.At(x * .04f, y * .3f, seed))
                    switch { < .6f => 1, < 1.1f => .5f, _ => 0 };
    }
}
