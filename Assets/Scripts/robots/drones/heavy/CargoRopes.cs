namespace Tarnwel;

/// <summary>
/// The ropes on which a flying machine hangs its cargo. Hooks are places on the cargo, relative to the middle of its foot.
/// </summary>
public sealed partial class CargoRopes
{
    /// <summary>Flying: shot at the cargo. Set: hooked to it. Dangle: hangs free. Held: an arm holds the end.</summary>
    public enum State { Stowed, Flying, Set, Reeling, Dangle, Held }

    /// <summary>Names of the ropes' sounds. Reel is null if reeling in is silent.</summary>
    public readonly record struct Voice(string Shot, string Latch, string Release, string Reel);

    sealed class Rope(float anchorX)
    {
        public readonly float AnchorX = anchorX;
        public State Is;
        public bool Front;

        /// <summary>T: seconds since the rope was sent out. Sag: pixels that the middle of the rope hangs down.</summary>
        public float T, Sag;

        /// <summary>
        /// Hook: place on the cargo. From: place of the anchor in the world. End, EndV: place and velocity of the other end there.
        /// </summary>
        public Vector2 Hook, From, End, EndV;
    }

    /// <summary>Height of the usual anchors above the machine's feet, in pixels.</summary>
    const float ANCHOR_Y = 6;

    /// <summary>Pixels below the top of the cargo at which the hooks sit.</summary>
    const float HOOK_IN = 3;

    /// <summary>Pixels per second at which a released end flies up and outward.</summary>
    const float POP_UP = 70, POP_SIDE = 25;

    /// <summary>Alpha, out of 255, above which a pixel of the cargo can be hooked.</summary>
    const int CLEAR = 8;

    /// <summary>Which of the four ropes are drawn in front of the cargo.</summary>
    public static readonly bool[] FRONT = [true, false, false, true];
    public static readonly Voice CARGO = new("cargo_shot", "cargo_latch", "cargo_release", "cargo_reel");

    /// <summary>Pixels from the machine's middle to the usual anchors.</summary>
    static readonly float[] ANCHOR_X = [-30, -12, 12, 30];

    /// <summary>Places of the hooks, from the cargo's middle, as shares of half its width.</summary>
    static readonly float[] HOOK_SPREAD = [-0.44f, -0.2f, 0.2f, 0.44f];

    readonly Rope[] ropes;
    readonly float anchorY;
    readonly Voice voice;

    /// <summary>Sorting order of the cargo.</summary>
    int order;

    public CargoRopes() : this(ANCHOR_X, ANCHOR_Y) { }

    /// <summary>Makes a rope for each anchor. Anchors are pixels from the machine's feet.</summary>
    public CargoRopes(float[] anchorX, float anchorY) : this(anchorX, anchorY, CARGO) { }

    public CargoRopes(float[] anchorX, float anchorY, Voice voice) =>
        (ropes, this.anchorY, this.voice) = (Array.ConvertAll(anchorX, x => new Rope(x)), anchorY, voice);

    /// <summary>Whether every rope holds the cargo.</summary>
    public bool Set => Array.TrueForAll(ropes, static rope => rope.Is == State.Set);

    /// <summary>Whether every rope is back in the machine.</summary>
    public bool Stowed => Array.TrueForAll(ropes, static rope => rope.Is == State.Stowed);

    /// <summary>Whether every rope hangs down (its end may still be falling), is held by an arm, or is hooked.</summary>
    public bool Dangling => Array.TrueForAll(ropes, static rope => rope.Is is State.Dangle or State.Held or State.Set);

    /// <summary>Returns four hooks just below the upper edge of a picture, relative to the middle of its foot.</summary>
    public static Vector2[] Hooks(Color32[] px, int w, int h)
    {
        int wide = OpaqueWidth(px, w);
        return Array.ConvertAll(HOOK_SPREAD, spread =>
        {
            int column = Math.Clamp(w / 2 + Maths.RoundInt(wide * 0.5f * spread), 0, w - 1), top = h;
            while (top > 0 && px[(top - 1) * w + column].A <= CLEAR) top--;
            return new Vector2(column - w / 2, (top > 0 ? top : h * 0.5f) - HOOK_IN);
        });
    }

    /// <summary>
    /// Returns the width in pixels from the first column that isn't empty to the last; the whole width for an empty picture.
    /// </summary>
    public static int OpaqueWidth(Color32[] px, int w)
    {
        int first = w, last = -1;
        for (int i = 0; i < px.Length; i++)
            if (px[i].A > CLEAR) (first, last) = (Math.Min(first, i % w), Math.Max(last, i % w));
        return last < 0 ? w : last - first + 1;
    }

    /// <summary>Sets the ropes' hooks on the cargo, which ropes are drawn in front of it, and the cargo's sorting order.</summary>
    public void Aim(Vector2[] hooks, bool[] front, int cargoOrder)
    {
        for (int i = 0; i < ropes.Length; i++) (ropes[i].Hook, ropes[i].Front) = (hooks[i], front[i]);
        order = cargoOrder;
    }

    public void SetHook(int i, Vector2 hook) => ropes[i].Hook = hook;

    /// <summary>Sets the cargo's sorting order, around which the ropes are drawn.</summary>
    public void Reorder(int cargoOrder) => order = cargoOrder;

    /// <summary>Place in the world of a rope's lower end, hooked or not.</summary>
    public Vector2 End(int i) => ropes[i].End;

    /// <summary>Hooks all ropes to the cargo at once, as after loading a saved party.</summary>
    public void SetAll()
    {
        going = State.Stowed;
        foreach (var rope in ropes) (rope.Is, rope.Sag, rope.EndV) = (State.Set, SAG_SET, default);
    }

    /// <summary>Puts the end of a lowered rope into an arm's hand.</summary>
    public void Grab(int i, Vector2 at)
    {
        if (ropes[i] is { Is: State.Dangle or State.Held } rope) (rope.Is, rope.End, rope.EndV) = (State.Held, at, default);
    }

    public void Latch(int i) => Latch(ropes[i]);

    /// <summary>Lets the cargo go, and reels in all ropes that are out.</summary>
    public void Release()
    {
        going = State.Stowed;
        if (Array.Find(ropes, static rope => rope.Is != State.Stowed) is not { } first) return;
        Sfx.At(voice.Release, first.End.X);
        if (voice.Reel != null) Sfx.At(voice.Reel, first.End.X);
        foreach (var rope in ropes)
        {
            if (rope.Is == State.Set) ThrowOff(rope);
            if (rope.Is != State.Stowed) rope.Is = State.Reeling;
        }
    }

    void Latch(Rope rope)
    {
        rope.Is = State.Set;
        Sfx.At(voice.Latch, rope.End.X);
        if (rope.Front) Burst(rope.End, LATCH_SPARKS);
    }

    void ThrowOff(Rope rope)
    {
        rope.EndV = new((rope.AnchorX >= 0 ? POP_SIDE : -POP_SIDE) * Dice.Range(0.5f, 1f), POP_UP * Dice.Range(0.8f, 1.1f));
        if (rope.Front) Burst(rope.End, RELEASE_SPARKS);
    }
}
