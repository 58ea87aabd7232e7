namespace Tarnwel;

/// <summary>A gate, lid or lift that moves evenly between two ends, 0 and 1.</summary>
/// <param name="seconds">Seconds for the whole way.</param>
public sealed class Travel(float seconds)
{
    /// <summary>Where it is and where it should be, from 0 to 1.</summary>
    public float At, Want;

    /// <summary>Whether it moves, and whether it started or stopped in this frame, for its sounds.</summary>
    public Motion Motion;

    public void Step(float dt)
    {
        float was = At;
        At = Maths.Toward(At, Want, dt / seconds);
        Motion.Note(At != was, dt);
    }

    /// <summary>Puts it there at once. For Motion that is no movement, but ends one that was under way.</summary>
    public void Set(float at) => At = Want = at;

    /// <summary>The frame that shows this place, out of a sheet's "frames".</summary>
    public int Frame(int frames) => Math.Clamp(Maths.RoundInt(At * (frames - 1)), 0, Math.Max(0, frames - 1));

    /// <summary>The picture out of a sheet that shows this place; null if the sheet is missing.</summary>
    public Sprite Of(Sprite[] sheet) => sheet is { Length: > 0 } ? sheet[Frame(sheet.Length)] : null;
}
