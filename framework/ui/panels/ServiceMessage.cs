namespace ZUB;

/// <summary>One line of text over everything, for long loads.</summary>
public class ServiceMessage : AgentObject<ServiceMessage>
{
    const string template_path = "ServiceMessage";

    public Label? message;
    bool is_empty_template;

    public static ServiceMessage Show(string message, float duration = 0)
    {
        if (!CheckUIAgent(template_path))
        {
            CheckAgent();
            Instance!.is_empty_template = true;
        }
        var line = Instance!;
        line.Node.On = true;
        line.Cancel(line.HideMessage);
        if (duration > 0) line.HideDelay(duration);
        return line.SetMessage(message);
    }

    public static void Hide(float delay = 0)
    {
        if (Instance is not { is_empty_template: false } line) return;
        if (delay > 0) line.HideDelay(delay);
        else line.HideMessage();
    }

    public ServiceMessage SetMessage(string text)
    {
        if (message != null) message.Text = text;
        return this;
    }

    public ServiceMessage SetPosition(TextAnchor anchor)
    {
        if (is_empty_template) return this;
        var frame = Node.NeedFrame();
        frame.Pivot = frame.Anchor = anchor.Share();
        return this;
    }

    public ServiceMessage SetAlligment(TextAnchor anchor)
    {
        if (message != null) message.Style = message.Style.Aligned(anchor);
        return this;
    }

    public void HideDelay(float delay) => After(delay, HideMessage);
    public void HideMessage()
    {
        if (!is_empty_template) Node.On = false;
    }
}
