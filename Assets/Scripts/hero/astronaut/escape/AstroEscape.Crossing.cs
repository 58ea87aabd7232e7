namespace Tarnwel;

// How a pilot changes over to another walker. His old one stays behind as a spare, or drives back to its bay in the hangar.
public sealed partial class AstroEscape
{
    /// <summary>The walker that the pilot is going to take.</summary>
    /// <param name="Left">
    /// Is told the kind, place and facing of the walker left behind, and how to get its picture while its cabin is still closing
    /// (null if it has closed).
    /// </param>
    public sealed record Target(
        WalkerKind Kind, float X, int Face, SpriteRenderer Pic, bool InHangar, Action<WalkerKind, float, int, Func<SpriteRenderer>> Left);

    Target target;

    /// <summary>Whether the pilot is on his way to another walker.</summary>
    public bool Crossing => target != null;

    /// <summary>The cabin of the walker left behind, while it closes.</summary>
    WalkerCabin leftCabin;

    /// <summary>The object under which that cabin is drawn, and the walker's picture and place.</summary>
    SceneObject leftRoot;
    WalkerCabin.Spot leftSpot;

    /// <summary>Seconds since the pilot began to climb out of that cabin.</summary>
    float leftT;

    static void ExitTo(World w, int seat, Target target)
    {
        if (ClimbOut(w, seat, target.InHangar) is not { } escape) return;
        escape.target = target;
        Sfx.At("swap_start", escape.walker.X);
        Log.Info($"Космонавт: вылезает пересесть в шагоход «{target.Kind.Id}»");
    }

    public static void ExitToSpare(World w, int seat, SpareWalker spare) =>
        ExitTo(w, seat, new(spare.Kind, spare.X, spare.Face, spare.Picture, InHangar: false, spare.Become));

    /// <summary>Lets the pilot cross over to another walker of the hangar.</summary>
    public static void ExitToHangar(World w, int seat, WalkerKind kind, float x, SpriteRenderer pic) =>
        ExitTo(w, seat, new(kind, x, SecretHangar.FaceAt(x), pic, InHangar: true,
            (left, leftX, face, closing) => SecretHangar.Abandon(w, seat, left, leftX, face, closing)));

    void CrossStep()
    {
        if (target is not { } taken)
        {
            Go(Phase.Free);
            return;
        }
        if (!BoardZone.Touch(A.BoardRect, BoardZone.Of(taken.Pic)) && !A.Arrived) return;
        target = null;
        var left = Kind;
        var closing = afterT >= 0 ? HandOff() : null;
        taken.Left(left, walker.X, walker.Face, closing);
        TakeWalker(taken.Kind, taken.X, taken.Face, taken.InHangar);
        Log.Info($"Космонавт: пересадка в «{taken.Kind.Id}», брошенный «{left.Id}»");
    }

    /// <summary>
    /// Lets the cabin go on closing over a copy of the walker's picture. Returns a function that returns this copy as long as the
    /// cabin closes, and null afterwards.
    /// </summary>
    Func<SpriteRenderer> HandOff()
    {
        SpriteRenderer picture = walker.Sprite, copy = new SceneObject("left walker", cabinRoot).Add<SpriteRenderer>();
        (copy.Object.Position, copy.Object.Layer) = (picture.Object.Position, picture.Object.Layer);
        (copy.Sprite, copy.FlipX, copy.Material) = (picture.Sprite, picture.FlipX, picture.Material);
        (copy.Order, copy.Color) = (picture.Order, picture.Color);
        (leftCabin, leftRoot, leftSpot, leftT) = (cabin, cabinRoot, new(copy, walker.X, walker.Face, walker.InHangar), afterT);
        (cabin, cabinRoot) = (null, null);
        return () =>
        {
            if (leftCabin != null && leftRoot.Lives()) return copy;
            // From this frame on the caller draws the walker that was left.
            if (copy.Lives()) copy.Enabled = false;
            return null;
        };
    }

    /// <summary>Makes the other walker the pilot's own; he goes to climb in.</summary>
    void TakeWalker(WalkerKind kind, float x, int face, bool inHangar)
    {
        afterT = -1;
        cabin?.Hide(walker.Spot);
        Walker.SetKind(kind);
        Walker.Vacate(x, face);
        Park(x, face, inHangar);
        MakeCabin();
        GoToLadder();
        Log.Info($"Космонавт: пересаживается в шагохода «{kind.Id}»");
        GameTrace.Ev(TRACE, "пересадка в " + kind.Id);
    }
}
