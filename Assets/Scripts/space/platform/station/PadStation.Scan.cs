namespace Tarnwel;

// The cart climbs its cable, sweeps down the rocket's side and shows what it has found.
public sealed partial class PadStation
{
    /// <summary>Heights of the cart's lens over the pad.</summary>
    const float CART_LO = 30, CART_HI = 233, CART_REST = (CART_LO + CART_HI) / 2;

    /// <summary>Seconds in which the cart sweeps down the rocket.</summary>
    const float SCAN_DOWN = 3.2f;

    /// <summary>Seconds for the whole length of the cable when the cart doesn't scan.</summary>
    const float SCAN_UP = 1.6f;

    /// <summary>Speed of a cart that doesn't scan, in pixels per second.</summary>
    const float CART_SPEED = (CART_HI - CART_LO) / SCAN_UP;

    /// <summary>Seconds in which the lens opens or closes.</summary>
    const float LENS_TIME = 0.4f;

    /// <summary>Seconds of the green flash for a clean rocket, both fades included.</summary>
    const float OK_TIME = 1.6f;

    /// <summary>Seconds in which the green flash fades in and out.</summary>
    const float OK_IN = 0.3f, OK_OUT = 0.5f;

    bool scanning;

    /// <summary>Height of the cart's lens over the pad.</summary>
    float camH = CART_REST;

    /// <summary>How far the lens is open, 0 to 1. It opens when a scan has found blight.</summary>
    float lensK;

    /// <summary>Seconds since the cart began to rise or to sweep.</summary>
    float scanT;

    /// <summary>Height at which the cart stood when the scan began.</summary>
    float riseFrom;

    /// <summary>Seconds that the cart needs to rise from there to the top; 0 once it has arrived and sweeps down.</summary>
    float riseTime;

    /// <summary>Seconds into the green flash; negative without one.</summary>
    float okT = -1;

    /// <summary>Whether the last scan is finished; false again from the start of the next one.</summary>
    public bool Scanned { get; private set; }

    /// <summary>Whether the scanned rocket carries blight. Known from the scan's start, before the players are shown it.</summary>
    public bool Sick { get; private set; }

    /// <summary>Starts to scan a rocket. The verdict is fixed at once; the sweep only shows it.</summary>
    public void Scan(RocketBody rocket, RocketBlight dirt)
    {
        (body, blight, Sick) = (rocket, dirt, dirt is { Dirty: true });
        (scanning, Scanned, scanT, okT) = (true, false, 0, -1);
        (riseFrom, riseTime) = (camH, Math.Max(0, CART_HI - camH) / CART_SPEED);
    }

    void ScanTick(float dt)
    {
        if (scanning)
        {
            if (riseTime > 0) Rise(dt);
            if (riseTime <= 0) Sweep(dt);
        }
        else if (okT >= 0)
        {
            okT += dt;
            if (okT < OK_TIME) DrawScan();
            else okT = -1;
        }
        else Rest(dt);
    }

    void CartSound() => Sfx.Hold(cart, "station_cart", PostX, y: padTop + camH);

    void Rise(float dt)
    {
        CartSound();
        scanT += dt;
        camH = Maths.Smooth(riseFrom, CART_HI, scanT / riseTime);
        if (scanT >= riseTime) riseTime = scanT = 0;
    }

    void Sweep(float dt)
    {
        scanT += dt;
        if (scanT < SCAN_DOWN)
        {
            Sfx.Hold(root, "station_scan", PostX, y: padTop + camH);
            CartSound();
        }
        else Judge(dt);
        camH = Maths.Smooth(CART_HI, CART_LO, scanT / SCAN_DOWN);
        DrawScan();
    }

    void Judge(float dt)
    {
        if (Sick)
        {
            lensK = Maths.Toward(lensK, 1, dt / LENS_TIME);
            if (lensK < 1) return;
        }
        else
        {
            okT = 0;
            Sfx.At("station_approve", PostX, padTop + camH);
        }
        (scanning, Scanned) = (false, true);
    }

    void Rest(float dt)
    {
        if (Scanned && camH != CART_REST)
        {
            CartSound();
            camH = Maths.Toward(camH, CART_REST, CART_SPEED * dt);
        }
        scanSr?.Enabled = false;
        if (!alarm && mode == Mode.Folded) lensK = Maths.Toward(lensK, 0, dt / LENS_TIME);
    }
}
