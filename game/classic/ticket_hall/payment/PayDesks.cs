namespace Airport.Classic;

/// <summary>The counter seen from above, with what one pays with: four desks, of which a visit needs one.</summary>
static class PayDesks
{
    const string art = "game/classic/ticket_hall/art/";
    const float cashSize = 1.22f, pieceSize = 1.35f;

    public static readonly Template<APaymentInstrument1> TerminalTwoPlus = new("TerminalTwoPlus", root =>
    {
        var wood = Wood(root, 0, -0.11f);
        var machine = new Machine(root);
        Lay(root, "mat", art + "card_mat", -4.3f, -0.6f, 1, 1.35f);
        var card = Lay(root, "card", "things/bank_card", -4.3f, -0.6f, 5, 1.7f);
        card.Add(new Collider());
        var payment = root.Add(new CardPayment2plus1
        {
            sprite = wood, cardText = machine.Text, cardTextBg = machine.Display, idle = machine.Look("idle"), sum = machine.Look("sum"), good = machine.Look("good"),
            card = card.Add(new Draggable { Goals = [machine.Node], Sound = "terminal_button" }), okKey = machine.Ok.Node,
        });
        foreach (var digit in machine.Digits) digit.Clicked.Add(payment, payment.TerminalButton);
        machine.Ok.Clicked.Add(payment, payment.OkButton);
        return payment;
    });

    public static readonly Template<APaymentInstrument1> Terminal = new("Terminal", root =>
    {
        var wood = Wood(root, 0.08f, -0.11f);
        var machine = new Machine(root);
        var note = new Node("note", root) { LocalPosition = new(-3.8f, -0.9f, 0), Size = 1.8f };
        note.HoldControls(order: 3);
        note.AddPicture("paper", art + "code_note");
        var payment = root.Add(new CardPayment1
        {
            sprite = wood, cardText = machine.Text, cardTextBg = machine.Display, idle = machine.Look("idle"), sum = machine.Look("sum"), good = machine.Look("good"),
            pinOnTableText = [.. new[] { -84, 0, 84 }.Select(x => Write(note, "digit", 72, 92, 76, x, -6))], note = note, keys = [.. machine.Digits.Select(d => d.Node)],
        });
        for (int i = 0; i < machine.Digits.Length; i++)
        {
            int digit = i;
            machine.Digits[i].Clicked.Add(payment, () => payment.TerminalButton(digit));
        }
        return payment;
    });

    public static readonly Template<APaymentInstrument1> MoneyTwoPlus = new("MoneyPaymantTwoPlus", root =>
    {
        var cash = new CashDesk(root, 0);
        // no sum needs two outlines of one place
        var places = new[] { (10, -3.2f), (10, -0.95f), (5, -0.95f), (5, 1.3f), (2, 1.3f), (2, 3.2f), (1, 3.2f) };
        var outlines = places.Select(p =>
        {
            var outline = Lay(root, p.Item1.ToString(), new Picture(Face(p.Item1)).Only(p.Item1 > 2 ? "note:outline" : "coin:outline"), p.Item2, 0.88f, 3, pieceSize);
            outline.On = false;
            return outline;
        }).ToArray();
        var drawer = new[] { (10, -4.4f), (10, -4.1f), (5, -2), (5, -1.7f), (2, 0.6f), (2, 2.4f), (1, 4.2f) };
        var pieces = drawer.Select(p => Piece(root, p.Item1, p.Item2, -1.45f)).ToArray();
        foreach (var piece in pieces) piece.Node.On = false;
        return root.Add(new MoneyPayment2plus1
        {
            sprite = cash.Wood, moneyText = cash.Sum, MoneyTextPanel = cash.Board, white = CashDesk.White, green = CashDesk.Green, pieces = pieces, outlines = outlines,
        });
    });

    public static readonly Template<APaymentInstrument1> Money = new("MoneyPaymant", root =>
    {
        var cash = new CashDesk(root, 0.24f);
        var stacks = new (int Value, int Count, float X)[] { (10, 3, -4.5f), (5, 3, -1.8f), (2, 4, 1.1f), (1, 4, 3.6f) };
        var pieces = stacks.SelectMany(s => Enumerable.Range(0, s.Count).Select(i => Piece(root, s.Value, s.X + 0.25f * i, -1.55f + 0.1f * (i % 2)))).ToArray();
        return root.Add(new MoneyPayment1
        {
            sprite = cash.Wood, moneyText = cash.Sum, MoneyTextPanel = cash.Board, white = CashDesk.White, green = CashDesk.Green, pieces = pieces, table = cash.Mat,
        });
    });

    // ---- what lies on them

    static Sprite Wood(Node root, float x, float y)
    {
        root.LocalPosition = new(x, y, 0);
        root.Add(new SortingGroup { Order = 80 });
        root.Add(new Collider());
        root.Add(new TapsInWorld());        // the cat behind it feels nothing
        return root.Add(new Sprite(art + "pay_desk"));
    }

    static Node Lay(Node root, string name, Picture picture, float x, float y, int order, float size = 1)
    {
        var node = new Node(name, root) { LocalPosition = new(x, y, 0), Size = size };
        node.Add(new Sprite(picture) { Order = order });
        return node;
    }

    static Label Write(Node card, string name, float width, float height, float size, float x = 0, float y = 0) =>
        card.AddFrame(name, width, height, x, y).Add(new Label("", new() { Size = size, Bold = true, BestFit = true }) { Order = 4 });

    static string Face(int value) => "things/" + (value > 2 ? "note_" : "coin_") + value;

    static Money1 Piece(Node root, int value, float x, float y)
    {
        var piece = Lay(root, "money " + value, Face(value), x, y, 5, pieceSize);
        piece.Add(new Collider());
        return piece.Add(new Money1 { moneyValue = value });
    }

    /// <summary>The card terminal: a display and eleven keys.</summary>
    sealed class Machine
    {
        static readonly Picture whole = art + "card_terminal";

        public readonly Node Node;
        public readonly Image Display;
        public readonly Label Text;
        /// <summary>From 0 to 9.</summary>
        public readonly Button[] Digits;
        public readonly Button Ok;

        public Machine(Node root)
        {
            Node = new("terminal", root) { LocalPosition = new(3, -0.35f, 0), Size = 1.12f };
            Node.Add(new Collider { Size = new(4, 7) });
            Node.HoldControls(order: 2);
            Node.AddPicture("body", whole.Only("shadow", "slot", "body"));
            Display = Node.AddPicture("display", Look("idle"), order: 1);
            var glass = Pictures.GroupBounds(whole.File, "screen:idle")!.Value;
            Text = Write(Node, "cardText", glass.Width * 0.8f, glass.Height * 0.8f, 100, glass.MidX, -glass.MidY);
            Digits = [.. Enumerable.Range(0, 10).Select(i => Key("key-" + i))];
            Ok = Key("key-ok");
        }

        public Picture Look(string display) => whole.Only("screen:" + display);

        Button Key(string name)
        {
            var place = Pictures.GroupBounds(whole.File, name)!.Value;
            var key = Node.AddFrame(name, place.Width, place.Height, place.MidX, -place.MidY);
            key.Add(new Image(whole.Only(name)) { Trimmed = true, Order = 1 });
            return key.Add(new Button());
        }
    }

    /// <summary>A mat for the change, the drawer, and the board that counts.</summary>
    sealed class CashDesk
    {
        public static readonly Picture White = new Picture(art + "sum_board").Only("board:white"), Green = new Picture(art + "sum_board").Only("board:green");

        public readonly Sprite Wood;
        public readonly Collider Mat;
        public readonly Image Board;
        public readonly Label Sum;

        public CashDesk(Node root, float x)
        {
            Wood = PayDesks.Wood(root, x, -1.27f);
            root.Size = cashSize;
            Picture place = art + "cash_place";
            Lay(root, "drawer", place.Without("mat"), 0, 0, 1);
            Mat = Lay(root, "mat", place.Only("mat"), 0, 0, 1).Add(new Collider());
            var board = new Node("sum", root) { LocalPosition = new(0, 3.55f, 0), Size = 0.85f };
            board.HoldControls(order: 2);
            Board = board.AddPicture("MoneyTextPanel", White);
            Sum = Write(board, "moneyText", 330, 130, 100);
        }
    }
}
