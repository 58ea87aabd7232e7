namespace Tarnwel;

/// <summary>
/// A lair that peaceful animals live in. Its mouth opens to where it faces; "u" is the distance from its middle that way.
/// </summary>
public sealed class Den : Entity
{
    /// <summary>Value of <see cref="Variant"/> for the desert's grotto.</summary>
    public const int GROT = -1;

    /// <summary>Pixels over which an animal fades in, past the mouth's inner end.</summary>
    const float FADE = 6;

    /// <summary>Pixels behind the inner end that still count as mouth, and inside the door that already count as door.</summary>
    const float BEHIND_MOUTH = 8, DOOR_SLACK = 2;

    /// <summary>Number of sorting bands for props, from the rear, among which a den gets one.</summary>
    const int PROP_SLOTS = 80;

    /// <summary>Pixels from the den's middle to the mouth's inner end, and the mouth's width.</summary>
    float mouthX, mouthW;

    /// <summary>Number of the den's picture, 0 to 2; −1 for the grotto.</summary>
    public int Variant { get; private set; }
    public int Facing { get; private set; } = 1;

    /// <summary>Half the width of this den's picture, in pixels. <see cref="Half"/> is always that of a burrow.</summary>
    public float Wide { get; private set; }
    public bool Grot => Variant == GROT;

    /// <summary>Side of the map on which the den is, −1 or 1.</summary>
    public int Side => Maths.Side(X);

    /// <summary>Half the width of a burrow's picture, and its height, in pixels.</summary>
    public static float Half => DenData.BURROW.W / 2;
    public static float Tall => DenData.BURROW.H;

    public static string Sheet(int variant) => $"den_{variant + 1}";

    public void Init(float x, int facing, int variant)
    {
        Variant = Math.Clamp(variant, 0, DenData.Looks - 1);
        Dress(x, facing, Biomes.Current.Tinted(Sheet(Variant)), DenData.BURROW);
    }

    public void InitGrot(float x, int facing)
    {
        Variant = GROT;
        Dress(x, facing, "den_grot", DenData.GROTTO);
    }

    void Dress(float x, int facing, string sheet, DenData.Shape shape)
    {
        (X, Facing) = (Maths.Round(x), Maths.Side(facing));
        (Wide, mouthX, mouthW) = (shape.W / 2, shape.MouthX, shape.MouthW);
        TakeBand(BAND_PROP, PROP_SLOTS);
        if (Tex.Maybe(sheet) is not { Length: > 0 } frames) return;
        var picture = MakeSprite(frames, Band + L_MAIN);
        (picture.Object.Name, picture.Material, picture.FlipX) = ("den", Pallor.Props, Facing < 0);
    }

    /// <summary>Returns how many pixels a place (x) lies in front of the den's middle; negative behind it.</summary>
    public float U(float x) => (x - X) * Facing;

    /// <summary>Returns the x that lies u pixels in front of the den's middle.</summary>
    public float AtU(float u) => X + Facing * u;
    float UMouth => mouthX;
    float UDoor => mouthX + mouthW / 2;

    /// <summary>The inner end of the mouth.</summary>
    public float DeepX => AtU(UMouth);

    /// <summary>The middle of the mouth.</summary>
    public float DoorX => AtU(UDoor);

    /// <summary>Whether a place lies between the door and the mouth's inner end, or just behind that.</summary>
    public bool Holds(float x) => U(x) > UMouth - BEHIND_MOUTH && U(x) < UDoor;

    /// <summary>Whether a place lies at the mouth's inner end or anywhere behind it, where no animal is seen.</summary>
    public bool Swallowed(float x) => U(x) <= UMouth;

    /// <summary>Whether a place lies at the door or anywhere in front of it.</summary>
    public bool AtDoor(float x) => U(x) >= UDoor - DOOR_SLACK;

    /// <summary>Whether a move inwards leads into the mouth, or further into it.</summary>
    public bool Entering(float from, float to) => U(from) > U(to) && U(from) > UMouth && U(to) < UDoor;

    /// <summary>Whether a move leads forward past the door: out of the mouth, or from behind the den.</summary>
    public bool Passing(float from, float to) => U(from) < UDoor && U(to) >= UDoor;

    /// <summary>Whether an animal has yet to reach the inner end or, when it comes from behind, the door.</summary>
    public bool Ahead(float x, bool back) => back ? U(x) < UDoor : U(x) > UMouth;

    /// <summary>Opacity of an animal at a place: from 0 at the mouth's inner end to 1 a little further out.</summary>
    public float Reveal(float x) => Ease.Smooth((U(x) - UMouth) / FADE);

    /// <summary>How brightly an animal is lit, whatever the hour: from 0 at the mouth's inner end to 1 at the door.</summary>
    public float Light(float x) => mouthW > 0 ? Ease.Smooth((U(x) - UMouth) / (mouthW / 2)) : 0;
}
