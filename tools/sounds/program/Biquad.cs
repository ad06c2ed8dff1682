/// <summary>The figures of the filters that <see cref="Sound.Filter"/> takes.</summary>
static class Biquad
{
    static double[] Of(double b0, double b1, double b2, double a0, double a1, double a2) => [b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0];
    public static double[] LowPass(int rate, double f, double q) { double w = 2 * Math.PI * Math.Min(f, rate * .45) / rate, c = Math.Cos(w), a = Math.Sin(w) / (2 * q); return Of((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a); }
    public static double[] HighPass(int rate, double f, double q) { double w = 2 * Math.PI * f / rate, c = Math.Cos(w), a = Math.Sin(w) / (2 * q); return Of((1 + c) / 2, -(1 + c), (1 + c) / 2, 1 + a, -2 * c, 1 - a); }
    public static double[] Peak(int rate, double f, double q, double dB) { double w = 2 * Math.PI * f / rate, c = Math.Cos(w), a = Math.Sin(w) / (2 * q), g = Math.Pow(10, dB / 40); return Of(1 + a * g, -2 * c, 1 - a * g, 1 + a / g, -2 * c, 1 - a / g); }
    public static double[] Shelf(int rate)
    {
        double k = Math.Tan(Math.PI * 1681.974 / rate), q = .70718, vh = Math.Pow(10, 3.99984 / 20), vb = Math.Pow(vh, .49967);
        return Of(vh + vb * k / q + k * k, 2 * (k * k - vh), vh - vb * k / q + k * k, 1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k);
    }
}
