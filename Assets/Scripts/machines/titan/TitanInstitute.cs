namespace Tarnwel;

/// <summary>The ruin that shows the titan's code.</summary>
[NotSaved("институт: место пишет карта мира, код — запись Титана")]
public sealed partial class TitanInstitute : Entity
{
    /// <summary>Where its console stands.</summary>
    public float PadX => X + 328;

    [Unbuilt] public void Init(float x) => (X, Object.Active) = (x, false);
}
