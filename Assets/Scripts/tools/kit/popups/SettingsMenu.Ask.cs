namespace Tarnwel;

// Questions, and panels to look at.
public sealed partial class SettingsMenu
{
    const float ASK_W = 440, ASK_PAD = 20, ASK_BTN_H = 32, ASK_BTN_GAP = 8;

    /// <summary>Units that a question rises while it appears, and sinks while it disappears.</summary>
    const float ASK_RISE = 12, ASK_SINK = 6;

    /// <summary>Units from the plate's top to the text, and between the text and the buttons.</summary>
    const float ASK_HEAD = 56, ASK_BODY_GAP = 18;

    /// <summary>Seconds in which a question appears and disappears.</summary>
    const float ASK_IN = 0.22f, ASK_OUT = 0.14f;

    UiObject askPlate;
    UiGroup askGroup;
    Action askOk, askCancel;
    bool askClosing;

    /// <summary>Seconds since the question began to appear, or to disappear.</summary>
    float askT;

    /// <summary>Whether a question or a panel is shown.</summary>
    bool Asking => askPlate.Lives() && !askClosing;

    /// <summary>Shows a question. One that was still shown goes, and neither of its actions is called.</summary>
    public void Ask(string title, string text, string okWord, string okIcon, Tone tone, Action onOk, Action onCancel = null)
    {
        Color color = ToneColor(tone);
        OpenPlate("ask", color);
        At(Glyph(askPlate, ToneIcon(tone), 18, color), TOP_LEFT, TOP_LEFT, new(18, -18), new(22, 24));
        AskTitle(title, x: 48, ASK_W);
        var body = Label(askPlate, text, 14, ASK_BODY, TextAlign.TopLeft);
        body.Wraps = true;
        float width = ASK_W - 2 * ASK_PAD, height = MathF.Ceiling(body.HeightOf(text, width)) + 2;
        At(body, TOP_LEFT, TOP_LEFT, new(ASK_PAD, -ASK_HEAD), new(width, height));
        Answers(okWord, okIcon, color, onOk, onCancel);
        SizePlate(ASK_W, height);
    }

    /// <summary>Shows a question whose body the caller builds, given its rectangle and width.</summary>
    public void AskWith(string title, float bodyH, Action<UiObject, float> body, string okWord, string okIcon,
        Action onOk, Action onCancel, float width)
    {
        Peek(title, bodyH, body, width, shutButton: false);
        Answers(okWord, okIcon, ToneColor(Tone.Good), onOk, onCancel);
    }

    /// <summary>Shows a panel without a question.</summary>
    public void Peek(string title, float bodyH, Action<UiObject, float> body, float width, bool shutButton = true)
    {
        float wide = 2 * Maths.Round(width / 2), room = wide - 2 * ASK_PAD;
        OpenPlate("peek", ToneColor(Tone.Info));
        AskTitle(title, ASK_PAD, wide);
        SizePlate(wide, bodyH);
        var box = Panel(askPlate, "body", CLEAR);
        At(box, TOP_LEFT, TOP_LEFT, new(ASK_PAD, -ASK_HEAD), new(room, bodyH));
        body?.Invoke(box, room);
        if (shutButton) Answer("Закрыть", ICON_CANCEL, TEXT, CancelAsk, ASK_PAD);
    }

    void OpenPlate(string name, Color color)
    {
        DropAsk();
        Hint("");
        UiEvents.Selected = null;
        (askClosing, askT) = (false, 0);
        askPlate = Panel(PopLayer, name, PANEL);
        askPlate.Add<Outline>().Color = LINE;
        askGroup = askPlate.Add<UiGroup>();
        askGroup.Alpha = 0;
        Fill(Panel(askPlate, "stripe", color), TOP_LEFT, Vector2.One, new(0, -2), Vector2.Zero);
        if (toastPlate.Lives()) toastPlate.Index = int.MaxValue;
    }

    void AskTitle(string title, float x, float width)
    {
        var head = Pixel(askPlate, title, 16, TEXT, TextAlign.Left, title: true);
        At(head, TOP_LEFT, TOP_LEFT, new(x, -18), new(width - x - ASK_PAD, 24));
    }

    /// <summary>Adds a question's two buttons: to agree, and to cancel.</summary>
    void Answers(string okWord, string okIcon, Color color, Action onOk, Action onCancel)
    {
        (askOk, askCancel) = (onOk, onCancel);
        var ok = Answer(okWord, okIcon, color, ConfirmAsk, ASK_PAD);
        Answer("Отмена", ICON_CANCEL, TEXT, CancelAsk, ASK_PAD + ok.Size.X + ASK_BTN_GAP);
    }

    /// <summary>Adds a button to the question or panel.</summary>
    /// <param name="fromRight">Units from the plate's right edge to the button's.</param>
    UiObject Answer(string word, string icon, Color color, Action click, float fromRight)
    {
        var button = DialogButton(askPlate, word, icon, color, click);
        At(button, BOTTOM_RIGHT, BOTTOM_RIGHT, new(-fromRight, ASK_PAD), button.Size);
        return button;
    }

    void SizePlate(float width, float bodyH) =>
        At(askPlate, MIDDLE, MIDDLE, new(0, -ASK_RISE), Even(width, ASK_HEAD + bodyH + ASK_BODY_GAP + ASK_BTN_H + ASK_PAD));

    /// <summary>
    /// Takes a Yes, but only once the question has fully appeared: the key may have been pressed before the player saw it.
    /// </summary>
    void ConfirmAsk()
    {
        if (Asking && askT >= ASK_IN) CloseAsk(askOk);
    }

    void CancelAsk()
    {
        if (Asking) CloseAsk(askCancel);
    }

    /// <summary>Closes the question, then calls the chosen action, which may open the next question.</summary>
    void CloseAsk(Action answer)
    {
        (askClosing, askT, askOk, askCancel) = (true, 0, null, null);
        (askGroup.Interactable, askGroup.CatchesPointer) = (false, false);
        answer?.Invoke();
    }

    /// <summary>Removes the question or panel at once, and calls neither of its actions.</summary>
    void DropAsk()
    {
        askPlate.Discard();
        (askPlate, askOk, askCancel) = (null, null, null);
    }

    void AskTick(float dt)
    {
        askT += dt;
        if (askClosing)
        {
            float gone = Ease.InQuad(askT / ASK_OUT);
            askGroup.Alpha = 1 - gone;
            askPlate.Place = new(0, -Maths.Round(ASK_SINK * gone));
            if (gone >= 1) DropAsk();
            return;
        }
        askGroup.Alpha = Ease.OutCubic(askT / ASK_IN);
        askPlate.Place = new(0, -Maths.Round(ASK_RISE * (1 - Ease.OutBack(askT / ASK_IN, 1.6f))));
        bool enter = Keyboard.Current is { } keys && (keys[Key.Enter].Down || keys[Key.NumpadEnter].Down);
        if (enter && !ToastUp) ConfirmAsk();
    }
}
